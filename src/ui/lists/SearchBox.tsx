import { CloseCircleFill } from 'antd-mobile-icons'
import { useState } from 'react'
import styles from './header.module.css'

export interface SearchBoxProps {
  onSearch: (keyword: string) => void
  hint?: string
}

/** Searches on the keyboard's search key, on the icon and when it is cleared; never while the member still types. */
export function SearchBox({ onSearch, hint = '请输入关键词' }: SearchBoxProps) {
  const [keyword, setKeyword] = useState('')
  return (
    <form
      className={styles.search}
      onSubmit={event => {
        event.preventDefault()
        if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
        onSearch(keyword)
      }}
    >
      <input
        type="search"
        enterKeyHint="search"
        placeholder={hint}
        value={keyword}
        onChange={event => setKeyword(event.target.value)}
        // Enter also ends the composition of a Chinese word.
        onKeyDown={event => event.nativeEvent.isComposing && event.preventDefault()}
      />
      {keyword && (
        <button
          type="button"
          aria-label="清除"
          className={styles.clear}
          onClick={() => {
            setKeyword('')
            onSearch('')
          }}
        >
          <CloseCircleFill />
        </button>
      )}
      <button type="submit" aria-label="搜索" className={styles.searchIcon}>
        <img src="/assets/img/icon-search.png" alt="" />
      </button>
    </form>
  )
}
