import { useSource } from '../app/useLoaded'
import type { AttachFile } from '../records/files'
import { FormUploadField } from '../ui/fields/FormUploadField'
import { optionDisplayName } from '../ui/fields/options'
import { UploadField } from '../ui/fields/UploadField'
import { ColumnField, type KindProps, ValueField } from './ColumnField'
import { sentDocuments } from './serverLists'

/** The record keeps the file, and its id under a key of its own. */
export function OneFile({ column, extensions }: KindProps & { extensions?: string[] }) {
  const keys = [column.field ?? '', `${column.field}Id`]
  return (
    <ColumnField<[AttachFile | null, string | null]> column={column} keys={keys}>
      {({ value: [file], onChange, ...field }) => (
        <FormUploadField
          {...field}
          extensions={extensions}
          value={file}
          onChange={next => onChange([next, next?.id ?? null])}
        />
      )}
    </ColumnField>
  )
}

export const Video = ({ column }: KindProps) => <OneFile column={column} extensions={['mp4']} />

export const ManyFiles = ({ column }: KindProps) => (
  <ValueField<AttachFile[]> column={column}>{field => <FormUploadField {...field} multiple />}</ValueField>
)

type DocumentOrFile = [documentId: string | null, document: unknown, fileId: string | null, file: AttachFile | null]

/** One of the office's documents, or a file in its place. */
export function DocumentOrFile({ column }: KindProps) {
  const options = useSource(sentDocuments)
  /** Whoever reads the record is shown its title. */
  const documentOf = (id: string | null) => id && { id, subject: optionDisplayName(options.value ?? [], id) }
  return (
    <ColumnField<DocumentOrFile> column={column} checked={([documentId, , fileId]) => documentId || fileId}>
      {({ value: [documentId, , , file], onChange, ...field }) => (
        <UploadField
          {...field}
          options={options}
          value={{ documentId, file }}
          onChange={({ documentId: id, file }) => onChange([id, documentOf(id), file?.id ?? null, file])}
        />
      )}
    </ColumnField>
  )
}
