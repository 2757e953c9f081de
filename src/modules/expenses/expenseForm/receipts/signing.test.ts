/*
 * Checks the rules for signed receipts as plain functions: which agency signs, which files it
 * takes, what status each row of the list gets and what the user is told about the paper.
 */
import { SignedDocument } from '@/data/stores/expenses'
import { FileStatus, RemoteAttachment } from '@/data/stores/files'

import { explainDocuments, listFiles, signableForOrganization, signingOrganization } from './signing'

const terms = (organization: string) => [{ node: { id: 1, accepted: false, organization } }]

// An agency counts only if the terms name the same one, so terms of urssaf don't help a company
// under aeat.
test('receipts are signed where country, plan and terms agree: in Spain the scanned ones, in France all', () => {
  const agency = { taxAgencyHomologationEnabled: true, taxAgencyOrganization: 'aeat' } as const
  expect(signingOrganization({ ...agency, signedDocumentsTerms: terms('aeat') })).toBe('aeat')
  expect(signingOrganization({ ...agency, signedDocumentsTerms: terms('urssaf') })).toBeNull()
  expect([true, false].map(isScanned => signableForOrganization('aeat', isScanned))).toEqual(['aeat', null])
  expect(signableForOrganization('urssaf', false)).toBe('urssaf')
})

/**
 * A file without an address is expected to count as still being signed even when SIGNED is given,
 * and one with an address but no status as signed.
 */
const signed = (url: string | null, status?: number) =>
  new SignedDocument({ id: 1, file: { id: 2, url, filename: 'a.pdf' }, status })

test('while a scan is being signed, only the scan says so: another paper can be deleted', () => {
  // All have the same address, so only the id can link a shown file to the originals of the signed
  // document.
  const store = (id: number) => ({
    id,
    url: 'https://files.test/3',
    filename: 'a.png',
    content_type: 'image/png',
  })
  // Has no file of its own yet, so it gets no row and its state must show on the others.
  const signedDocument = new SignedDocument({ id: 1, file: null, original_files: [store(3)] })
  const list = (...ids: number[]) =>
    listFiles({ signedDocument, filesToShow: ids.map(id => new RemoteAttachment(store(id))) }).map(
      ({ status }) => status,
    )
  expect(list(3, 4)).toEqual([FileStatus.SIGNING, undefined])
  // The scan isn't among the files here, so a row without a file is put in front to show the work
  // going on: one file, two rows.
  expect(list(4)).toEqual([FileStatus.PROCESSING, undefined])
})

// The checks are made in order: signing switched off wins over everything, then a document in the
// making, then a signed one. Whether there are files matters only without a document.
test.each([
  [false, signed('https://files.test/2'), true, 'text_keep'],
  [true, signed(null, FileStatus.SIGNED), true, 'text_signing'],
  [true, signed('https://files.test/2', FileStatus.SIGNING), false, 'text_signing'],
  [true, signed('https://files.test/2'), false, 'text_add_more_unsigned'],
  [true, signed('https://files.test/2', FileStatus.READY), false, 'text_throw'],
  [true, undefined, true, 'text_add_more_and_keep'],
  [true, undefined, false, 'text_throw'],
])('what to do with the paper (%#)', (isEnabled, document, hasFiles, text) => {
  // The dot and the end mark pin the whole last part of the key.
  expect(explainDocuments(isEnabled, document, hasFiles)).toMatch(new RegExp(`\\.${text}$`))
})
