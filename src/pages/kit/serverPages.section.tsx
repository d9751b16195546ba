/*
 * Lists web pages, an editor for rich text and the QR scanner, each behind an entry that opens it.
 * The web pages come from one table of names and addresses, while the editor keeps its text in its
 * own state.
 */
import { useState } from 'react'
import { openScreen } from '../../app/screens'
import { serverBaseUrl } from '../../app/server'
import { openPage } from '../../app/stack'
import { RichTextField } from '../../ui/fields/RichTextField'
import { Page } from '../../ui/Page'
import { WebPage } from '../../ui/web/WebPage'
import { Entry } from './Entry'
import styles from './kit.module.css'

export const title = '服务器页面'

/** The same server under another name is another site for the browser. */
const elsewhere = serverBaseUrl.replace('localhost', '127.0.0.1')

/**
 * The key serves as name of the entry and as title of the page. The third address is another site
 * only if the base address contains localhost, since replace otherwise returns it unchanged.
 */
const pages = {
  链接与消息: `${serverBaseUrl}/admin/messages`,
  在线填报: `${serverBaseUrl}/admin/formExec?id=1`,
  外部网页: `${elsewhere}/admin/messages`,
  无法连接: 'http://127.0.0.1:9/',
}

export function Section() {
  return (
    <Page title={title}>
      {Object.entries(pages).map(([name, url]) => (
        <Entry key={name} name={name} onOpen={() => openPage(<WebPage title={name} url={url} />)} />
      ))}
      <Entry name="编辑器" onOpen={() => openPage(<EditorForm />)} />
      <Entry name="扫码" onOpen={() => openScreen('QrScanPage')} />
    </Page>
  )
}

/**
 * Holds quotes, backslashes, line breaks and closing script tags, which could end a string or a
 * script early if put there unescaped.
 */
const draft = `<h3>工作简报</h3>\n<p>“引号”、'单引号'与 C:\\文件\\路径</p>\n<p>&lt;/script&gt;<!-- </script> --></p>`

/**
 * The panel shows the value as plain text, so its tags can be read after each edit.
 */
function EditorForm() {
  const [value, setValue] = useState(draft)
  return (
    <Page title="编辑器">
      <RichTextField label="通知内容" required value={value} onChange={setValue} />
      <div className={styles.panel}>{value}</div>
    </Page>
  )
}
