/** Chinese text in the reader's own font: the file names the font and holds none. */
const fonts = [
  '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [4 0 R] >>',
  '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /DW 1000 /FontDescriptor 5 0 R ' +
    '/CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> >>',
  '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 ' +
    '/Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
]
const firstPage = 6

const hex = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex')

function pageContent(lines: string[]): string {
  const [heading = '', ...body] = lines
  const rows = body.map((line, index) => `1 0 0 1 72 ${700 - index * 26} Tm <${hex(line)}> Tj`)
  return `BT /F1 20 Tf 1 0 0 1 72 760 Tm <${hex(heading)}> Tj /F1 13 Tf ${rows.join(' ')} ET`
}

/** A document of A4 pages; the first line of each is its heading. */
export function writePdf(pages: string[][]): Buffer {
  const pageNumbers = pages.map((_, index) => firstPage + index * 2)
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pageNumbers.map(number => `${number} 0 R`).join(' ')}] >>`,
    ...fonts,
    ...pages.flatMap((lines, index) => {
      const content = pageContent(lines)
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${firstPage + index * 2 + 1} 0 R ` +
          '/Resources << /Font << /F1 3 0 R >> >> >>',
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
