interface Account {
  username: string
  password: string
  name: string
  note: string
  /** Role codes: "Fendral" marks the members, "OFFICE" whoever approves what they submit. */
  roles: string[]
  point: number
}

/** The accounts of every fresh world. Each one's member stands first in the list of members, in this order. */
export const accounts: Account[] = [
  { username: 'member', password: '123456', name: '林晓雯', note: '普通成员', roles: ['Fendral'], point: 1280 },
  { username: 'company', password: '123456', name: '陈志远', note: '企业成员', roles: ['Fendral', 'QYJ'], point: 360 },
  {
    username: 'office',
    password: '123456',
    name: '周敏',
    note: '机关工作人员，负责审批',
    roles: ['OFFICE'],
    point: 2035,
  },
]
