/*
 * Writes minimal Word and Excel files that hold a single text. Both exports pass their parts to
 * officeFile, which adds the list of content types and the relationship that leads to the main
 * part, then zips everything. A reader starts from that relationship, so the main path must equal
 * a key in parts.
 */
import { writeZip } from './zip.ts'

const openXml = 'http://schemas.openxmlformats.org'
const declared = 'application/vnd.openxmlformats-officedocument'

/** The least that an office program opens: its main part, and what that part refers to. */
function officeFile(main: string, type: string, parts: Record<string, string>, more = '') {
  const relations = `${openXml}/package/2006/relationships`
  return writeZip({
    '[Content_Types].xml':
      `<Types xmlns="${openXml}/package/2006/content-types"><Default Extension="rels" ContentType="application/vnd.` +
      `openxmlformats-package.relationships+xml"/><Override PartName="/${main}" ContentType="${declared}.${type}"/>${more}</Types>`,
    '_rels/.rels':
      `<Relationships xmlns="${relations}"><Relationship Id="r1" Type="${openXml}/officeDocument/2006/relationships/` +
      `officeDocument" Target="${main}"/></Relationships>`,
    ...parts,
  })
}

/**
 * One paragraph in the main part refers to nothing else, so no further content type is declared.
 */
export const wordDocument = (text: string) =>
  officeFile('word/document.xml', 'wordprocessingml.document.main+xml', {
    'word/document.xml':
      `<w:document xmlns:w="${openXml}/wordprocessingml/2006/main"><w:body><w:p><w:r><w:t>${text}</w:t></w:r></w:p>` +
      '</w:body></w:document>',
  })

/**
 * The sheet is found in steps: r:id="r1" in the workbook, the same id in workbook.xml.rels, then
 * sheet1.xml, relative to xl/. The sheet needs its own Override, as no default covers xml. The
 * inline string spares a table of shared strings.
 */
export const workbook = (text: string) =>
  officeFile(
    'xl/workbook.xml',
    'spreadsheetml.sheet.main+xml',
    {
      'xl/workbook.xml':
        `<workbook xmlns="${openXml}/spreadsheetml/2006/main" xmlns:r="${openXml}/officeDocument/2006/relationships">` +
        '<sheets><sheet name="导出" sheetId="1" r:id="r1"/></sheets></workbook>',
      'xl/_rels/workbook.xml.rels':
        `<Relationships xmlns="${openXml}/package/2006/relationships"><Relationship Id="r1" ` +
        `Type="${openXml}/officeDocument/2006/relationships/worksheet" Target="sheet1.xml"/></Relationships>`,
      'xl/sheet1.xml':
        `<worksheet xmlns="${openXml}/spreadsheetml/2006/main"><sheetData><row r="1"><c r="A1" t="inlineStr"><is><t>${text}` +
        '</t></is></c></row></sheetData></worksheet>',
    },
    `<Override PartName="/xl/sheet1.xml" ContentType="${declared}.spreadsheetml.worksheet+xml"/>`,
  )
