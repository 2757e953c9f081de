/*
 * Checks how a file's type is found and shown, how names are made fit for the device, and how
 * local and stored attachments become uploads. The tables put in the odd cases: capitals, missing
 * types, misleading addresses and names that every JavaScript object has.
 */
import { canPreview, getExtensionByMimetype, isImage, isPdf, mimetypeList } from '@/core/files'

import { DocumentFile, LocalAttachment, RemoteAttachment, sanitizeFilename } from '.'

test.each([
  ['image/svg+xml', false, false],
  ['IMAGE/PNG', true, false],
  ['application/PDF', false, true],
  ['text/plain', false, false],
  [null, false, false],
])('%s is a picture: %p, a PDF: %p', (type, picture, pdf) => {
  expect([isImage(type), isPdf(type), canPreview(type)]).toEqual([picture, pdf, picture || pdf])
})

// 'constructor' exists on every plain object, so a careless lookup would find a function instead
// of falling back to FILE.
test.each([
  ['application/vnd.ms-excel.sheet.macroenabled.12', 'XLS'],
  ['image/aces', 'EXR'],
  ['application/x-unheard-of', 'FILE'],
  ['constructor', 'FILE'],
])('%s shows as %s', (type, extension) => expect(getExtensionByMimetype(type)).toBe(extension))

// The name decides first, then the picker, then the address. "Badge.HEIC" stays image/heic
// although its copy ends in ".jpeg"; "any" says nothing, so the address is read, without its
// query.
test.each([
  ['hours.csv', undefined, 'blob:http://127.0.0.1:4100/5f2c', 'text/csv'],
  ['Badge.HEIC', 'image/heic', 'file:///cache/ImagePicker/7c1d.jpeg', 'image/heic'],
  ['Badge.heif', undefined, 'file:///cache/ImagePicker/7c1d.jpeg', 'image/heic'],
  ['Badge', 'image/heic', 'file:///cache/ImagePicker/7c1d.jpeg', 'image/heic'],
  ['Badge.jpg', 'application/octet-stream', 'content://media/31', 'image/jpeg'],
  ['any', undefined, 'file:///cache/IMG.JPEG', 'image/jpeg'],
  ['any', undefined, 'https://files.test/1/ticket.pdf?signature=a.b', 'application/pdf'],
  ['any', undefined, 'file:///cache/strange.constructor', null],
])('“%s”, picked as %s, that lies at %s is sent as %s, which may be uploaded', (name, picked, uri, type) => {
  expect(new DocumentFile(uri, name, picked).type).toBe(type)
  // The row without a type is left out, since null is on no list.
  if (type) expect(mimetypeList).toContain(type)
})

test('a name keeps letters, digits and dots', () => {
  expect(sanitizeFilename('Nómina 03.pdf')).toBe('N_mina_03.pdf')
  expect(sanitizeFilename('../../etc/passwd')).toBe('.._.._etc_passwd')
})

test('attachments of the device and of the platform are told apart, and both can be sent', () => {
  const local = new LocalAttachment({ uri: 'file:///cache/a.png', name: 'Ticket.png' })
  const stored = {
    id: 3,
    content_type: 'application/pdf',
    url: 'https://files.test/3',
    filename: 'Ticket 3.pdf',
  }
  const remote = new RemoteAttachment(stored)
  expect([local.isLocal, local.isImage, remote.isLocal, remote.isPdf]).toEqual([true, true, false, true])
  expect(remote.sanitizedFilename).toBe('Ticket_3.pdf')
  // toEqual ignores the class and the undefined size, so a plain object can stand for the
  // DocumentFile.
  expect(remote.toUploadFormat()).toEqual({
    uri: 'https://files.test/3',
    name: 'Ticket 3.pdf',
    type: 'application/pdf',
  })
})
