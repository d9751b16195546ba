import styles from './EmbeddedText.module.css'

/** A page of the server to be read inside a dialog. Its scripts don't run. */
export function EmbeddedText({ url, title }: { url: string; title: string }) {
  return <iframe className={styles.frame} src={url} title={title} sandbox="" />
}
