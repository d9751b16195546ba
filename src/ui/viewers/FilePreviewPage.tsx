import { useState } from 'react'
import { resolveFileUrl } from '../../app/server'
import { Page } from '../Page'
import { DocumentView } from './DocumentView'

interface FilePreviewPageProps {
  /** As the server stores it, or a full address. */
  path: string | null | undefined
  title?: string
  /** Without a page around it, for a box of the caller's. */
  embedded?: boolean
}

/** Shows a PDF document of the server. */
export function FilePreviewPage({ path, title = '文件预览', embedded }: FilePreviewPageProps) {
  const [attempt, setAttempt] = useState(0)
  const url = resolveFileUrl(path)
  const document = <DocumentView key={`${url} ${attempt}`} url={url} onRetry={() => setAttempt(attempt + 1)} />
  return embedded ? document : <Page title={title}>{document}</Page>
}
