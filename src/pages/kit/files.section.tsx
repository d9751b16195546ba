import { useState } from 'react'
import { given } from '../../app/loaded'
import { openPage } from '../../app/stack'
import { showToast } from '../../app/toast'
import { AttachFile } from '../../records/files'
import { showBottomSheet } from '../../ui/dialogs'
import { FormUploadField } from '../../ui/fields/FormUploadField'
import { SignaturePad } from '../../ui/fields/SignaturePad'
import { UploadField } from '../../ui/fields/UploadField'
import { Page } from '../../ui/Page'
import { DetailRow } from '../../ui/rows/DetailRow'
import { SheetPanel } from '../../ui/SheetPanel'
import { AttachmentTile } from '../../ui/viewers/AttachmentTile'
import { FilePreview } from '../../ui/viewers/FilePreview'
import { FilePreviewPage } from '../../ui/viewers/FilePreviewPage'
import { officialDocument } from '../../ui/viewers/storedFile'
import { Entry } from './Entry'

export const title = '文件与签名'

const names = [
  '通知.pdf',
  '关于召开二〇二四年度全省参政议政工作会议的通知.final.docx',
  '活动照片.JPG',
  '宣传片.mp4',
  '名单.xlsx',
]
const stored = names.map((fileName, index) => {
  const ext = fileName.slice(fileName.lastIndexOf('.') + 1)
  return AttachFile.read({ id: String(index), fileName, ext, filePath: `admin/upload/kit${index}.${ext}` })
})

export function Section() {
  const [files, setFiles] = useState<AttachFile[] | null>(stored.slice(0, 2))
  const [film, setFilm] = useState<AttachFile | null>(null)
  const [document, setDocument] = useState({ documentId: null as string | null, file: null as AttachFile | null })
  const [signature, setSignature] = useState('')
  return (
    <Page title={title}>
      <DetailRow label="查看附件">
        <AttachmentTile files={stored} />
      </DetailRow>
      <FormUploadField label="附件" multiple required value={files} onChange={setFiles} />
      <FormUploadField label="视频" extensions={['mp4']} value={film} onChange={setFilm} />
      <UploadField
        label="关联公文"
        options={[{ name: '关于做好下半年重点工作的通知', value: '12' }]}
        value={document}
        onChange={setDocument}
      />
      <SignaturePad label="签名" required value={signature} onChange={setSignature} />
      <SignaturePad
        label="已存签名"
        value={signature}
        onChange={setSignature}
        storedSignature={given('admin/signature/1.png')}
      />
      <Entry name="查看公文" onOpen={() => openPage(<FilePreviewPage title="查看公文" path="/pdf/document/7.pdf" />)} />
      <Entry name="不存在的文件" onOpen={() => openPage(<FilePreviewPage path={null} />)} />
      <Entry name="底部面板" onOpen={() => showBottomSheet(<Sheet />)} />
      <Entry name="低面板" onOpen={() => showBottomSheet(<Sheet height={200} />)} />
      <Entry name="页面中的公文" onOpen={() => openPage(<PageWithDocument />)} />
    </Page>
  )
}

function PageWithDocument() {
  return (
    <Page title="页面中的公文">
      <SignaturePad label="签名" value="" onChange={() => {}} />
      <FilePreview file={officialDocument('8')} />
      {stored.slice(2).map(file => (
        <FilePreview key={file.id} file={file} />
      ))}
      <SignaturePad label="签名" value="" onChange={() => {}} />
    </Page>
  )
}

function Sheet({ height }: { height?: number }) {
  return (
    <SheetPanel title="编辑分类" height={height} onSave={() => showToast('保存')}>
      <FormUploadField label="附件" value={null} onChange={() => {}} />
    </SheetPanel>
  )
}
