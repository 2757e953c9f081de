/**
 * Assembles a one-page PDF by hand: the text becomes a content stream, numbered objects wrap it,
 * and a table of their byte offsets closes the file. Each offset is measured just before its
 * object is appended, so later insertions would break the table.
 */
const escapePdf = (text: string) => text.replace(/[\\()]/g, character => `\\${character}`)

/** A true PDF of one page with a title and some lines, in Latin letters only: enough to open, page and download. */
export function drawPdf(title: string, lines: string[]): Buffer {
  const rows = lines.map(line => `0 -22 Td (${escapePdf(line)}) Tj`).join('\n')
  const content = `BT /F1 22 Tf 60 760 Td (${escapePdf(title)}) Tj /F1 12 Tf\n${rows}\nET`
  // An object's number is its place in this list, counted from one: `4 0 R` means the fourth, the
  // content stream.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${Buffer.byteLength(content, 'latin1')} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ]
  let file = '%PDF-1.4\n'
  const offsets = objects.map((object, index) => {
    const offset = Buffer.byteLength(file, 'latin1')
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return offset
  })
  // Readers expect entries of exactly 20 bytes, hence the padding and the space before the line
  // break.
  const table = offsets.map(offset => `${String(offset).padStart(10, '0')} 00000 n \n`).join('')
  const start = Buffer.byteLength(file, 'latin1')
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${table}`
  file += `trailer << /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF\n`
  return Buffer.from(file, 'latin1')
}
