interface Belonging {
  dept?: { code?: string | null } | null
  deptList?: Pick<Belonging, 'dept'>[] | null
}

/** Members of the entrepreneurs' association give their company, all others their work. */
export const isEntrepreneur = ({ dept, deptList }: Belonging) =>
  [dept, ...(deptList ?? []).map(each => each.dept)].some(each => each?.code === 'QYJLYH')
