/** What people may upload: by extension, the media types that such a file goes by, the usual one first. */
const mediaTypesByExtension: Readonly<Record<string, readonly string[]>> = {
  pdf: ['application/pdf'],
  doc: ['application/msword', 'application/doc', 'application/x-tika-msoffice'],
  docx: ['application/vnd.openxmlformats-officedocument.wordprocessingml.document', 'application/docx'],
  'ms-doc': ['application/ms-doc'],
  xlsx: ['application/vnd.openxmlformats-officedocument.spreadsheetml.sheet'],
  xls: ['application/vnd.ms-excel', 'application/vnd.ms-excel.sheet.macroenabled.12'],
  pptx: ['application/vnd.openxmlformats-officedocument.presentationml.presentation'],
  ods: ['application/vnd.oasis.opendocument.spreadsheet'],
  xml: ['application/xml', 'text/xml'],
  odt: ['application/vnd.oasis.opendocument.text'],
  odg: ['application/vnd.oasis.opendocument.graphics'],
  dotx: ['application/vnd.openxmlformats-officedocument.wordprocessingml.template'],
  ppt: ['application/vnd.ms-powerpoint'],
  potx: ['application/vnd.openxmlformats-officedocument.presentationml.template'],
  xltx: ['application/vnd.openxmlformats-officedocument.spreadsheetml.template'],
  json: ['application/json'],
  yaml: ['application/x-yaml'],
  ppsx: ['application/vnd.openxmlformats-officedocument.presentationml.slideshow'],
  odp: ['application/vnd.oasis.opendocument.presentation'],
  rtf: ['application/rtf'],
  mdb: ['application/msaccess'],
  docm: ['application/vnd.ms-word.document.macroenabled.12'],
  xlsb: ['application/vnd.ms-excel.sheet.binary.macroenabled.12'],
  pptm: ['application/vnd.ms-powerpoint.presentation.macroenabled.12'],
  pub: ['application/vnd.ms-publisher'],
  wps: ['application/vnd.ms-works'],
  xps: ['application/vnd.ms-xpsdocument'],
  oxps: ['application/oxps'],
  key: ['application/vnd.apple.keynote', 'application/x-iwork-keynote-sffkey'],
  pages: ['application/vnd.apple.pages'],
  numbers: ['application/vnd.apple.numbers'],
  indd: ['application/x-adobe-indesign'],
  one: ['application/msonenote'],
  zip: ['application/zip', 'application/x-zip-compressed'],
  gz: ['application/gzip'],
  txt: ['text/plain'],
  html: ['text/html'],
  md: ['text/markdown', 'text/x-web-markdown'],
  vcf: ['text/vcard', 'text/x-vcard'],
  csv: ['text/csv', 'text/comma-separated-values'],
  m: ['text/x-matlab'],
  jpg: ['image/jpeg'],
  png: ['image/png'],
  apng: ['image/apng'],
  avif: ['image/avif'],
  gif: ['image/gif'],
  bmp: ['image/bmp'],
  tiff: ['image/tiff'],
  webp: ['image/webp'],
  svg: ['image/svg+xml'],
  heic: ['image/heic'],
  emf: ['image/emf'],
  psd: ['image/vnd.adobe.photoshop'],
  ico: ['image/vnd.microsoft.icon'],
  dwg: ['image/vnd.dwg'],
  jpx: ['image/jpx'],
  exr: ['image/aces'],
  avi: ['video/x-msvideo'],
  mp4: ['video/mp4'],
  mpeg: ['video/mpeg'],
  webm: ['video/webm'],
  '3gp': ['video/3gpp'],
  mov: ['video/quicktime'],
  wmv: ['video/x-ms-wmv'],
  mp3: ['audio/mpeg'],
  amr: ['audio/amr'],
  ogg: ['audio/ogg'],
  aac: ['audio/aac'],
  wav: ['audio/wav', 'audio/wave', 'audio/x-wav', 'audio/x-pn-wav', 'audio/vnd.wave'],
}

/**
 * Read only when a name is looked up. If "jpeg" had its own row in the table above, the reverse
 * map below would take the later of two rows for `image/jpeg`, and the ending given to a file
 * could change. Each value here must be a key of that table, or the lookup finds nothing.
 */
const otherSpellings = new Map([
  ['heif', 'heic'],
  ['htm', 'html'],
  ['jpeg', 'jpg'],
  ['mpg', 'mpeg'],
  ['tif', 'tiff'],
  ['yml', 'yaml'],
])

/**
 * The table turned round, with one entry for each media type, so the less usual ones lead back
 * too: `application/x-zip-compressed` gives "zip". A type listed under two extensions would keep
 * the later one.
 */
const extensions = new Map(
  Object.entries(mediaTypesByExtension).flatMap(([extension, types]) =>
    types.map((type): [string, string] => [type, extension]),
  ),
)

/**
 * In the order of the table, with the less usual types included, such as `text/xml` after
 * `application/xml`.
 */
export const mimetypeList: readonly string[] = [...extensions.keys()]

/** A file's kind as its icon shows it: "PDF", or "FILE" for one that the app doesn't know. */
export const getExtensionByMimetype = (mediaType?: string | null): string =>
  extensions.get(mediaType ?? '')?.toUpperCase() ?? 'FILE'

/** The media type of a file by its name or address. The end of an address may carry a query, or the name. */
export function getMimetypeByName(name: string): string | null {
  // The ending must reach the end of the text, or a "?" or "#". "archive.tar.gz" gives "gz",
  // "Report.PDF?v=2" gives "pdf", and "download?name=report.pdf" gives "pdf" too. Where two would
  // fit, the first counts: "a.pdf?name=b.doc" is a PDF. Without an ending it is empty, which finds
  // no row.
  const extension = /\.([a-z\d-]+)(?:[?#].*)?$/i.exec(name)?.[1]?.toLowerCase() ?? ''
  // "jpeg" becomes "jpg" here and so finds `image/jpeg`; an ending that has no other spelling is
  // looked up as it stands.
  const types = mediaTypesByExtension[otherSpellings.get(extension) ?? extension]
  return types?.[0] ?? null
}

/** The name, with the ending of its media type where it has none that says one. */
export function withExtension(name: string, mediaType: string | null): string {
  // Parameters are cut off and the case is levelled, as the keys of the map are in lower case:
  // "Text/CSV; charset=utf-8" gives "csv".
  const extension = extensions.get(mediaType?.split(';')[0]?.trim().toLowerCase() ?? '')
  // Only a known ending counts as one: "report.v2" with `application/pdf` becomes "report.v2.pdf",
  // while "photo.png" keeps its name even with `image/jpeg`. For an unknown or absent media type
  // the name also stays.
  return getMimetypeByName(name) || !extension ? name : `${name}.${extension}`
}
