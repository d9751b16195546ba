import { useState } from 'react'
import { openPage, replacePage, returnToFirstPage, useLayer } from '../../app/stack'
import { ThemeButton } from '../../ui/buttons'
import { showBottomSheet, showConfirmDialog } from '../../ui/dialogs'
import { FormInput } from '../../ui/fields/FormInput'
import { Page } from '../../ui/Page'
import { SheetPanel } from '../../ui/SheetPanel'

export const title = '页面'

/** Pages over pages, each with something to lose. */
export function Section() {
  return <NumberedPage number={1} />
}

function NumberedPage({ number }: { number: number }) {
  const { close } = useLayer<string>()
  const [note, setNote] = useState<string | null>(null)
  const [answer, setAnswer] = useState('无')
  const next = <NumberedPage number={number + 1} />
  const hear = async (opened: Promise<unknown>) => setAnswer(String((await opened) ?? '无'))
  return (
    <Page title={`第${number}页`}>
      <FormInput label="备注" value={note} onChange={setNote} />
      <p>回答：{answer}</p>
      <p>
        <ThemeButton onPress={() => hear(openPage(next))}>下一页</ThemeButton>{' '}
        <ThemeButton onPress={() => hear(replacePage(next))}>换成下一页</ThemeButton>{' '}
        <ThemeButton onPress={() => hear(showConfirmDialog('要继续吗？'))}>询问</ThemeButton>{' '}
        <ThemeButton onPress={() => hear(showBottomSheet(<Sheet />))}>面板</ThemeButton>
      </p>
      <p>
        <ThemeButton type="outline" onPress={() => close(`第${number}页说好`)}>
          回答并返回
        </ThemeButton>{' '}
        <ThemeButton type="outline" onPress={returnToFirstPage}>
          回到首页
        </ThemeButton>
      </p>
    </Page>
  )
}

function Sheet() {
  return (
    <SheetPanel title="面板" height={400}>
      <p>内容</p>
    </SheetPanel>
  )
}
