import type { ReactNode } from 'react'
import { Html } from '../../ui/Html'
import styles from './Article.module.css'

interface ArticleProps {
  title: string | null | undefined
  /** As the server writes it. */
  time: string | null | undefined
  source: string | null | undefined
  /** The text, as HTML. */
  content: string | null | undefined
  children?: ReactNode
}

/** What the organisation publishes and sends, to be read. */
export const Article = ({ title, time, source, content, children }: ArticleProps) => (
  <article className={styles.article}>
    <header>
      <h2>{title}</h2>
      <p>
        <time>{time}</time>
        <span>{source}</span>
      </p>
    </header>
    <Html>{content}</Html>
    {children}
  </article>
)
