import type { ScreenTable } from '../app/screens'

/** Every screen that another feature, the menu or the to-do list opens by name, and how it loads. */
export const screens = {
  LoginPage: async () => (await import('../pages/account/LoginPage')).LoginPage,
  MineTab: async () => (await import('../pages/account/MineTab')).MineTab,
  PersonalInfoPage: async () => (await import('../pages/account/PersonalInfoPage')).PersonalInfoPage,
  QrScanPage: async () => (await import('../pages/home/QrScanPage')).QrScanPage,
  RegistrationPage: async () => (await import('../pages/account/RegistrationPage')).RegistrationPage,
} satisfies ScreenTable

type Loaded = { [Name in keyof typeof screens]: Awaited<ReturnType<(typeof screens)[Name]>> }

declare module '../app/screens' {
  interface Screens extends Loaded {}
}

export const developmentScreens: ScreenTable =
  import.meta.env.MODE === 'production' ? {} : { KitPage: async () => (await import('../pages/kit/KitPage')).KitPage }
