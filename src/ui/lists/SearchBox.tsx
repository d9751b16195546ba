import { CloseCircleFill } from 'antd-mobile-icons'
import { useState } from 'react'
import { classNames } from '../../app/classNames'
import { closeKeyboard, endsWord } from '../../app/keyboard'
import styles from './header.module.css'

interface SearchBoxProps {
  onSearch: (keyword: string) => void
  hint?: string
  initial?: string
}

/** Searches on the keyboard's search key, on the icon and when it is cleared; never while the member still types. */
export function SearchBox({ onSearch, hint, initial = '' }: SearchBoxProps) {
  const [keyword, setKeyword] = useState(initial)
  function clear() {
    setKeyword('')
    onSearch('')
  }
  return <KeywordBox keyword={keyword} onChange={setKeyword} onClear={clear} onSearch={onSearch} hint={hint} />
}

interface KeywordBoxProps {
  keyword: string
  onChange: (keyword: string) => void
  onClear: () => void
  /** Hears the keyword without blanks at its ends. They come with what is pasted or suggested, and find nothing. */
  onSearch: (keyword: string) => void
  hint?: string
  /** White, for headers with a dark background. */
  dark?: boolean
}

/** The box alone, for pages that keep the keyword themselves. */
export function KeywordBox({ keyword, onChange, onClear, onSearch, hint = '请输入关键词', dark }: KeywordBoxProps) {
  return (
    <form
      className={classNames(styles.search, dark && styles.dark)}
      onSubmit={event => {
        event.preventDefault()
        closeKeyboard()
        onSearch(keyword.trim())
      }}
    >
      <input
        type="search"
        enterKeyHint="search"
        placeholder={hint}
        value={keyword}
        onChange={event => onChange(event.target.value)}
        onKeyDown={event => endsWord(event) && event.preventDefault()}
      />
      {keyword && (
        <button type="button" tabIndex={-1} aria-label="清除" className={styles.clear} onClick={onClear}>
          <CloseCircleFill />
        </button>
      )}
      <button type="submit" aria-label="搜索" className={styles.searchIcon}>
        <img src={`/assets/img/icon-search${dark ? '-white' : ''}.png`} alt="" />
      </button>
    </form>
  )
}
