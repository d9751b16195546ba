import { screensOf } from '../screensOf'

export const accountScreens = {
  ...screensOf(() => import('../../pages/account/MineTab'), 'MineTab'),
  ...screensOf(() => import('../../pages/account/PersonalInfoPage'), 'PersonalInfoPage'),
  ...screensOf(() => import('../../pages/account/RegistrationPage'), 'RegistrationPage'),
}
