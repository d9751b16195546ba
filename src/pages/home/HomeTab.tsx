import { useState } from 'react'
import { openScreen } from '../../app/screens'
import { showToast } from '../../app/toast'
import { useSource } from '../../app/useLoaded'
import { KeywordBox } from '../../ui/lists/SearchBox'
import { TabbedViews } from '../../ui/lists/TabbedViews'
import { HomeSection } from './HomeSection'
import styles from './HomeTab.module.css'
import { sections } from './sections'

const businessLines = sections.map(section => ({ title: section.line, content: <HomeSection section={section} /> }))

export const HomeTab = () => (
  <main className={styles.home}>
    <TabbedViews onDemand look="dark" header={<Header />} tabs={businessLines} />
  </main>
)

const Header = () => (
  <header className={styles.header}>
    <button type="button" aria-label="扫一扫" onClick={() => openScreen('QrScanPage')}>
      <img src="/assets/img/qr_scan.png" alt="" />
    </button>
    <KeywordSearch />
    <UnreadBell />
  </header>
)

function KeywordSearch() {
  const [keyword, setKeyword] = useState('')
  async function search(wanted: string) {
    if (!wanted) return showToast('请输入关键词')
    const answer = await openScreen('GlobalSearchPage', { keyword: wanted })
    if (answer === 'no') setKeyword('') // it was emptied there
  }
  return <KeywordBox dark keyword={keyword} onChange={setKeyword} onClear={() => setKeyword('')} onSearch={search} />
}

function UnreadBell() {
  const { value: count, reload } = useSource({ path: '/admin/message/list?status=unread', read: countOf })
  const open = async () => {
    await openScreen('UnreadMessagesPage')
    reload()
  }
  return (
    <button type="button" aria-label={`未读消息 ${count || ''}`.trim()} onClick={open}>
      <img src="/assets/img/bell.png" alt="" />
      {count ? <b className={styles.badge}>{count}</b> : null}
    </button>
  )
}

const countOf = (messages: unknown[]) => messages.length
