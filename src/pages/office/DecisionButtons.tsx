import type { ReactElement } from 'react'
import { openPage } from '../../app/stack'
import { ThemeButton } from '../../ui/buttons'
import { RowPageButton } from '../../ui/lists/rowActions'
import { openExport } from '../../ui/openExport'

/** What the office enters once it has seen to what it agreed to. */
export interface Result {
  title: string
  formCode: string
}

interface DecisionButtonsProps {
  module: string
  item: { id: string | null; status: number | null }
  result?: Result
  resultPage?: ReactElement | false
}

/** What can be had of an application when it is decided. */
export function DecisionButtons({ module, item, result, resultPage }: DecisionButtonsProps) {
  const agreed = item.status === 2
  const refused = item.status === 3
  const exportDocument = () => openExport(`${module}/export/word?id=${item.id}`)
  return (
    <>
      {agreed && resultPage && <RowPageButton onPress={() => openPage(resultPage)}>{result?.title}</RowPageButton>}
      {(agreed || refused) && <ThemeButton onPress={exportDocument}>导出</ThemeButton>}
    </>
  )
}
