const verdicts: Record<number, [before: string, after: string]> = {
  2: ['恭喜！你', '已审核通过。'],
  3: ['你', '未审核通过。'],
  4: ['你', '已被退回。'],
  5: ['你', '已发布。'],
}

/** `subject` names the record in the words of whoever sent it in. */
export function auditStatusSentence(status: number | null, subject = '上报的信息'): string {
  const verdict = verdicts[status ?? 0]
  return verdict ? verdict.join(subject) : '正在审核'
}

/** Each kind of approval keeps its signature under a name of its own. */
const signatureKeys = [
  'signature',
  'secSign',
  'viceChairmanSign',
  'chairmanSign',
  'deptSign',
  'officeSign',
  'deptSignContent',
  'secSignContent',
  'chairmanSignContent',
]

/** The path of the handwritten signature that belongs to an approval's result. */
export function signatureOf(result: Record<string, unknown> | null | undefined): string {
  const key = signatureKeys.find(name => result?.[name])
  return key ? String(result?.[key]) : ''
}
