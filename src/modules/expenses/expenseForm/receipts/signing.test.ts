import { SignedDocument } from '@/data/stores/expenses'
import { FileStatus } from '@/data/stores/files'

import { explainDocuments, signableForOrganization, signingOrganization } from './signing'

const terms = (organization: string) => [{ node: { id: 1, accepted: false, organization } }]

test('receipts are signed where country, plan and terms agree: in Spain the scanned ones, in France all', () => {
  const agency = { taxAgencyHomologationEnabled: true, taxAgencyOrganization: 'aeat' } as const
  expect(signingOrganization({ ...agency, signedDocumentsTerms: terms('aeat') })).toBe('aeat')
  expect(signingOrganization({ ...agency, signedDocumentsTerms: terms('urssaf') })).toBeNull()
  expect([true, false].map(isScanned => signableForOrganization('aeat', isScanned))).toEqual(['aeat', null])
  expect(signableForOrganization('urssaf', false)).toBe('urssaf')
})

const signed = (url: string | null, status?: number) =>
  new SignedDocument({ id: 1, file: { id: 2, url, filename: 'a.pdf' }, status })

test.each([
  [false, signed('https://files.test/2'), true, 'text_keep'],
  [true, signed(null, FileStatus.SIGNED), true, 'text_signing'],
  [true, signed('https://files.test/2', FileStatus.SIGNING), false, 'text_signing'],
  [true, signed('https://files.test/2'), false, 'text_add_more_unsigned'],
  [true, signed('https://files.test/2', FileStatus.READY), false, 'text_throw'],
  [true, undefined, true, 'text_add_more_and_keep'],
  [true, undefined, false, 'text_throw'],
])('what to do with the paper (%#)', (isEnabled, document, hasFiles, text) => {
  expect(explainDocuments(isEnabled, document, hasFiles)).toMatch(new RegExp(`\\.${text}$`))
})
