import type { ScreenTable } from '../../app/screens'

export const accountScreens = {
  MineTab: async () => (await import('../../pages/account/MineTab')).MineTab,
  PersonalInfoPage: async () => (await import('../../pages/account/PersonalInfoPage')).PersonalInfoPage,
  RegistrationPage: async () => (await import('../../pages/account/RegistrationPage')).RegistrationPage,
} satisfies ScreenTable
