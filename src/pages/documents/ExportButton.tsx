import { Popover } from 'antd-mobile/2x'
import { useEffect, useRef } from 'react'
import { openExternalUrl } from '../../app/links'
import { resolveFileUrl } from '../../app/server'
import { openOverlay, useLayer } from '../../app/stack'
import { ThemeButton } from '../../ui/buttons'
import { openExport } from '../../ui/openExport'
import { officialDocument } from '../../ui/viewers/storedFile'
import styles from './documents.module.css'
import { sentDocuments } from './modules'

const exportWord = (id: string, type: number) => openExport(`${sentDocuments}/export/word?id=${id}&type=${type}`)

/** What can be had of a document that was decided. */
const forms: Record<string, (id: string) => Promise<unknown>> = {
  发文稿笺: id => exportWord(id, 1),
  发文处理签: id => exportWord(id, 2),
  公文: id => openExternalUrl(resolveFileUrl(officialDocument(id).filePath)),
}

export function ExportButton({ id }: { id: string }) {
  const button = useRef<HTMLDivElement>(null)
  const choose = async () => {
    const { top = 0, height = 0 } = button.current?.getBoundingClientRect() ?? {}
    const form = await openOverlay<string>(<Forms top={top} height={height} />)
    if (form) await forms[form]?.(id)
  }
  return (
    <div ref={button}>
      <ThemeButton onPress={choose}>导出</ThemeButton>
    </div>
  )
}

/** A menu at the button, which stands that far below the top of the screen. */
function Forms(button: { top: number; height: number }) {
  const { visible, close, afterClose } = useLayer<string>()
  useEffect(() => {
    if (!visible) afterClose()
  }, [visible, afterClose])
  return (
    <div className={styles.ground} role="dialog" aria-label="导出" onClick={() => close()}>
      <Popover.Menu
        visible
        placement="bottom-end"
        getContainer={null}
        actions={Object.keys(forms).map(form => ({ key: form, text: <button type="button">{form}</button> }))}
        onAction={({ key }) => close(String(key))}
      >
        <div className={styles.anchor} style={button} />
      </Popover.Menu>
    </div>
  )
}
