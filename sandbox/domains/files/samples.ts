/*
 * Makes small sample files that programs can open. The ending of a filename chooses a media type
 * and a writer from one table, and the writer turns the given text into bytes. Word and Excel
 * files are zipped from XML pages by a shared packer; a name without a known ending gets a PDF.
 */
import { strToU8, zipSync } from 'fflate'
import type { UploadedFile } from '../../core/fields'
import { drawCard } from './drawCard'
import { drawPdf } from './drawPdf'

const XML = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>'
const OFFICE = 'http://schemas.openxmlformats.org'
const RELATIONS = `xmlns="${OFFICE}/package/2006/relationships"`
const KIND = `${OFFICE}/officeDocument/2006/relationships`
/**
 * Stops in the middle of a name on purpose: what follows it begins with a hyphen, as in `-package`
 * or `-officedocument`.
 */
const MEDIA = 'application/vnd.openxmlformats'

/** A file of an office program is a zip of pages in XML, of which the first two say where the others are. */
const pack = (main: string, mediaType: string, pages: Record<string, string>) =>
  Buffer.from(
    zipSync(
      Object.fromEntries(
        Object.entries({
          '[Content_Types].xml': `<Types xmlns="${OFFICE}/package/2006/content-types"><Default Extension="rels" ContentType="${MEDIA}-package.relationships+xml"/><Default Extension="xml" ContentType="application/xml"/><Override PartName="/${main}" ContentType="${mediaType}.main+xml"/></Types>`,
          '_rels/.rels': `<Relationships ${RELATIONS}><Relationship Id="main" Type="${KIND}/officeDocument" Target="${main}"/></Relationships>`,
          ...pages,
        }).map(([path, text]) => [path, strToU8(XML + text)]),
      ),
    ),
  )

/**
 * Used twice: as the media type of the whole file and, with `.main+xml` added by pack, as that of
 * its main page.
 */
const LETTER = `${MEDIA}-officedocument.wordprocessingml.document`
const writeLetter = (text: string) =>
  pack('word/document.xml', LETTER, {
    'word/document.xml': `<w:document xmlns:w="${OFFICE}/wordprocessingml/2006/main"><w:body><w:p><w:r><w:t>${text}</w:t></w:r></w:p></w:body></w:document>`,
  })

const SHEET = `${MEDIA}-officedocument.spreadsheetml.sheet`
/**
 * A reader gets from the workbook to the sheet through the id `first`, which must be the same in
 * the workbook and in its relationships. The text is an inline string, so no page of shared
 * strings is needed.
 */
const writeSheet = (text: string) =>
  pack('xl/workbook.xml', SHEET, {
    'xl/workbook.xml': `<workbook xmlns="${OFFICE}/spreadsheetml/2006/main" xmlns:r="${KIND}"><sheets><sheet name="1" sheetId="1" r:id="first"/></sheets></workbook>`,
    'xl/_rels/workbook.xml.rels': `<Relationships ${RELATIONS}><Relationship Id="first" Type="${KIND}/worksheet" Target="worksheets/sheet1.xml"/></Relationships>`,
    'xl/worksheets/sheet1.xml': `<worksheet xmlns="${OFFICE}/spreadsheetml/2006/main"><sheetData><row r="1"><c r="A1" t="inlineStr"><is><t>${text}</t></is></c></row></sheetData></worksheet>`,
  })

/**
 * Keys are in lower case because writeSample lowers the ending before it looks here. The card
 * takes no text, so a png looks the same whatever is passed.
 */
const writers: Record<string, [mediaType: string, write: (text: string) => Buffer]> = {
  txt: ['text/plain; charset=utf-8', text => Buffer.from(text)],
  csv: ['text/csv', text => Buffer.from(`"${text}"\n`)],
  png: ['image/png', drawCard],
  svg: [
    'image/svg+xml',
    text =>
      Buffer.from(
        `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 80"><text x="10" y="45">${text}</text></svg>`,
      ),
  ],
  docx: [LETTER, writeLetter],
  xlsx: [SHEET, writeSheet],
  zip: ['application/zip', text => Buffer.from(zipSync({ 'note.txt': strToU8(text) }))],
}

/** A true file of the kind that its name tells; without an ending it is a PDF, as the platform's own papers are. */
export function writeSample(filename: string, text: string): UploadedFile {
  // `Note.TXT` gives `txt` and finds its writer. `Contract` has no dot, so the whole name is
  // looked up as `contract`, nothing is found and the PDF is drawn with the filename as its title.
  const [contentType, write] = writers[filename.split('.').pop()?.toLowerCase() ?? ''] ?? [
    'application/pdf',
    () => drawPdf(filename, [text]),
  ]
  return { filename, contentType, bytes: write(text) }
}
