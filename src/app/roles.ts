import type { CurrentUser } from './session'

/** Members submit what the office's staff reviews. */
export const isMember = ({ roles }: Pick<CurrentUser, 'roles'>) =>
  roles?.some(({ roleCode }) => roleCode === 'Fendral') ?? false
