interface Account {
  username: string
  password: string
  name: string
  note: string
  /** Role codes: "Fendral" marks the members, "OFFICE" whoever approves what they submit. */
  roles: string[]
  /** The code of the department that the member works in, where that matters. */
  dept?: string
  point: number
}

/** The accounts of every fresh world. Each one's member stands first in the list of members, in this order. */
export const accounts: Account[] = [
  { username: 'member', password: '123456', name: '林晓雯', note: '普通成员', roles: ['Fendral'], point: 1280 },
  {
    username: 'company',
    password: '123456',
    name: '陈志远',
    note: '企业成员',
    roles: ['Fendral', 'QYJ'],
    dept: 'QYJLYH',
    point: 560,
  },
  {
    username: 'office',
    password: '123456',
    name: '周敏',
    note: '机关工作人员，负责审批',
    roles: ['OFFICE'],
    dept: 'BGS',
    point: 2035,
  },
  {
    username: 'organisation',
    password: '123456',
    name: '沈清越',
    note: '组织部工作人员，审批时可修改报送内容',
    roles: ['OFFICE'],
    dept: 'orgDept',
    point: 940,
  },
]
