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

test.each([
  ['application/vnd.ms-excel.sheet.macroenabled.12', 'XLS'],
  ['image/aces', 'EXR'],
  ['application/x-unheard-of', 'FILE'],
  ['constructor', 'FILE'],
])('%s shows as %s', (type, extension) => expect(getExtensionByMimetype(type)).toBe(extension))

test.each([
  ['file:///cache/IMG.JPEG', 'image/jpeg'],
  ['https://files.test/1/ticket.pdf?signature=a.b', 'application/pdf'],
  ['file:///cache/letter.docx', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'],
  ['blob:http://127.0.0.1:4100/5f2c', 'text/csv'], // known by its name alone
  ['file:///cache/strange.constructor', null],
])('a file at %s is sent as %s, which may be uploaded', (uri, type) => {
  expect(new DocumentFile(uri, type === 'text/csv' ? 'hours.csv' : 'any').type).toBe(type)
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
  expect(remote.toUploadFormat()).toEqual({
    uri: 'https://files.test/3',
    name: 'Ticket 3.pdf',
    type: 'application/pdf',
  })
})
