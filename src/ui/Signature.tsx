import { useState } from 'react'
import { classNames } from '../app/classNames'
import { resolveFileUrl } from '../app/server'
import { LoadFailure } from './LoadFailure'
import styles from './Signature.module.css'

interface SignatureProps {
  path: string
  /** What it signs for. */
  alt?: string
  small?: boolean
}

/** A handwritten signature. One that couldn't be loaded must not look as if nobody had signed. */
export function Signature({ path, alt = '手写签名', small }: SignatureProps) {
  const [failed, setFailed] = useState(false)
  if (failed) return <LoadFailure inline onRetry={() => setFailed(false)} />
  return (
    <img
      className={classNames(styles.signature, small && styles.small)}
      src={resolveFileUrl(path)}
      alt={alt}
      onError={() => setFailed(true)}
    />
  )
}
