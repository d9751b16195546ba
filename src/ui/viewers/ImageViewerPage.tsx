import { ImageViewer, SpinLoading } from 'antd-mobile/2x'
import { useEffect, useRef, useState } from 'react'
import { resolveFileUrl } from '../../app/server'
import { Page } from '../Page'
import styles from './ImageViewerPage.module.css'

/** One picture, to be zoomed with two fingers. */
export function ImageViewerPage({ path, title = '图片预览' }: { path: string; title?: string }) {
  const url = resolveFileUrl(path)
  const { state, ratio } = usePicture(url)
  const view = useRef<HTMLDivElement>(null)
  return (
    <Page title={title}>
      <div ref={view} className={styles.view} style={{ '--ratio': ratio }}>
        {state === 'loading' && <SpinLoading color="white" />}
        {state === 'failed' && '图片无法加载'}
        {state === 'shown' && (
          <ImageViewer
            visible
            image={url}
            maxZoom={largestZoom(ratio, view.current as HTMLElement)}
            classNames={{ mask: styles.mask, body: styles.body }}
          />
        )}
      </div>
    </Page>
  )
}

/** Tells how wide the picture is for its height as soon as it can be shown. */
function usePicture(url: string) {
  const [picture, setPicture] = useState({ state: 'loading', ratio: 1 })
  useEffect(() => {
    const image = new Image()
    image.onload = () => setPicture({ state: 'shown', ratio: image.naturalWidth / image.naturalHeight || 1 })
    image.onerror = () => setPicture({ state: 'failed', ratio: 1 })
    image.src = url
  }, [url])
  return picture
}

/** From the size at which the picture fits into the view to twice the size at which it covers the view. */
function largestZoom(ratio: number, { clientWidth, clientHeight }: HTMLElement) {
  const widths = [clientWidth, clientHeight * ratio]
  return (2 * Math.max(...widths)) / Math.min(...widths)
}
