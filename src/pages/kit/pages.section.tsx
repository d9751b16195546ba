/*
 * Stacks numbered copies of one page over each other, so that opening, replacing, asking,
 * answering and failing can be tried from each of them. A page keeps its own note and last answer
 * in state. What it opens answers through a promise, and hear writes that answer into the page
 * that asked.
 */
import { useState } from 'react'
import { returnToScreen } from '../../app/screens'
import { openPage, replacePage, returnToFirstPage, useLayer } from '../../app/stack'
import { showBottomSheet, showConfirmDialog } from '../../ui/dialogs'
import { FormInput } from '../../ui/fields/FormInput'
import { Page } from '../../ui/Page'
import { SheetPanel } from '../../ui/SheetPanel'
import { Entry } from './Entry'
import styles from './kit.module.css'

export const title = '页面'

/** Pages over pages, each with something to lose. */
export function Section() {
  return <NumberedPage number={1} />
}

function NumberedPage({ number }: { number: number }) {
  const { close } = useLayer<string>()
  const [note, setNote] = useState<string | null>(null)
  const [answer, setAnswer] = useState('无')
  // Only an element, rendered once it is opened, so a page that names itself does not recurse
  // without end.
  const next = <NumberedPage number={number + 1} />
  // Null and undefined show as 无, but false shows as 'false'. The old answer stands until the
  // promise resolves.
  const hear = async (opened: Promise<unknown>) => setAnswer(String((await opened) ?? '无'))
  return (
    <Page title={`第${number}页`}>
      <FormInput label="备注" value={note} onChange={setNote} />
      <div className={styles.panel}>回答：{answer}</div>
      <Entry name="下一页" onOpen={() => hear(openPage(next))} />
      <Entry name="换成下一页" onOpen={() => hear(replacePage(next))} />
      <Entry name="询问" onOpen={() => hear(showConfirmDialog('要继续吗？'))} />
      <Entry name="面板" onOpen={() => hear(showBottomSheet(<Sheet />))} />
      <Entry name="回答并返回" onOpen={() => close(`第${number}页说好`)} />
      <Entry name="出错的页面" onOpen={() => hear(openPage(<BrokenPage />))} />
      <Entry name="回到首页" onOpen={returnToFirstPage} />
      <Entry name="回到展示页" onOpen={() => returnToScreen('KitPage')} />
    </Page>
  )
}

function Sheet() {
  return (
    <SheetPanel title="面板" height={400}>
      <div className={styles.panel}>内容</div>
    </SheetPanel>
  )
}

function BrokenPage(): never {
  throw new Error('a record that nobody foresaw')
}
