import { DetailRow } from '../../ui/rows/DetailRow'

interface Receipt {
  look: boolean | null
  user: { realname?: string | null } | null
}

/** Who has opened a record, and whom it still waits for. */
export function ReaderRows({ readers }: { readers: Receipt[] | null }) {
  const namesWhere = (look: boolean) =>
    readers
      ?.filter(receipt => (receipt.look === true) === look)
      .flatMap(({ user }) => user?.realname ?? [])
      .join('、')
  const waitsFor = namesWhere(false)
  return (
    <>
      <DetailRow label="已查看" value={namesWhere(true) || '-'} />
      {waitsFor && <DetailRow label="未查看" value={waitsFor} />}
    </>
  )
}
