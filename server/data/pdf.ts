/** Chinese text in the reader's own font: the file names the font and holds none. */
const fonts = [
  '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [4 0 R] >>',
  '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /DW 1000 /W [1 95 500] /FontDescriptor 5 0 R ' +
    '/CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> >>',
  '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 ' +
    '/Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
]

const hex = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex')

/** A red ring that lies on the page, as electronic seals do. It says that it is nobody's. */
const ring = '116 60 m 116 91 91 116 60 116 c 29 116 4 91 4 60 c 4 29 29 4 60 4 c 91 4 116 29 116 60 c s'
const sealDrawing = `0.8 0.1 0.1 RG 0.8 0.1 0.1 rg 4 w ${ring} BT /F1 36 Tf 24 47 Td <${hex('样例')}> Tj ET`
const seal = [
  '<< /Type /Annot /Subtype /Stamp /Rect [400 480 520 600] /F 4 /AP << /N 7 0 R >> >>',
  '<< /Type /XObject /Subtype /Form /BBox [0 0 120 120] /Resources << /Font << /F1 3 0 R >> >> ' +
    `/Length ${sealDrawing.length} >>\nstream\n${sealDrawing}\nendstream`,
]
const firstPage = 8

function pageContent(lines: string[]): string {
  const [heading = '', ...body] = lines
  const rows = body.map((line, index) => `1 0 0 1 72 ${700 - index * 26} Tm <${hex(line)}> Tj`)
  return `BT /F1 20 Tf 1 0 0 1 72 760 Tm <${hex(heading)}> Tj /F1 13 Tf ${rows.join(' ')} ET`
}

/** A document of A4 pages; the first line of each is its heading. The seal lies on the first of them. */
export function writePdf(pages: string[][], { sealed = true } = {}): Buffer {
  const pageNumbers = pages.map((_, index) => firstPage + index * 2)
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pageNumbers.map(number => `${number} 0 R`).join(' ')}] >>`,
    ...fonts,
    ...seal,
    ...pages.flatMap((lines, index) => {
      const content = pageContent(lines)
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${firstPage + index * 2 + 1} 0 R ` +
          `/Resources << /Font << /F1 3 0 R >> >> ${sealed && index === 0 ? '/Annots [6 0 R] ' : ''}>>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ]
    }),
  ]
  let file = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    const place = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return Buffer.from(file + table + trailer, 'latin1')
}
