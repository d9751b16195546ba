import { RichTextEditorPage } from '../web/RichTextEditorPage'
import { type FieldProps, FieldRow } from './FieldRow'

/** A text with headings, lists, pictures and films, kept as HTML. */
export function RichTextField({ value, onChange, ...row }: FieldProps<string>) {
  return (
    <FieldRow {...row} layout="column">
      <RichTextEditorPage value={value} onChange={onChange} />
    </FieldRow>
  )
}
