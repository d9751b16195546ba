import { bool, integer, type RecordOf, record, shortHeader, skippedList, text } from './record'

export const RolePrivilege = record({
  ...shortHeader,
  roleId: text,
  privilegeId: text,
  privilege: () => Privilege,
})
export type RolePrivilege = RecordOf<typeof RolePrivilege>

const Privilege = record({
  id: text,
  crTime: text,
  upTime: text,
  parentId: text,
  code: text,
  title: text,
  menuTitle: text,
  url: text,
  target: text,
  icon: text,
  appIcon: text,
  appUrl: text,
  permissionType: integer,
  operationType: text,
  sortOrder: integer,
  isLeaf: bool,
  relationId: text,
  relation: () => Privilege,
  enable: bool,
  visible: bool,
  operations: skippedList,
  urls: skippedList,
  subs: skippedList, // a tree arrives flat, linked by parentId
  web: bool,
  app: bool,
  sysType: text,
  parentName: text,
})
