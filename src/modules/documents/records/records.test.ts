/*
 * Checks how the log tells whether a signed copy is still missing, and how small records and
 * unknown statuses are turned into text. The signatures and log entries are built from plain
 * nodes, so no request is made.
 */
import { initializeI18n } from '@/core/i18n'

import { DocumentsLogModel, isSignedCopyMissing } from './documentLogs'
import { EsignatureModel, getEsignatureStatusText } from './esignatures'
import { jsToRubyObj, rubyObjToJS } from './hashText'

const signature = (status: string) => {
  const signee = { id: 1, avatar: null, fullName: 'Ada Gil' }
  const nothing = { data: null, declined: null, pending: null, registeredAt: null, remoteUrl: null }
  return new EsignatureModel({ id: 1501, status, signed: status === 'signed', signee, ...nothing })
}
const log = (payload: string | null) =>
  new DocumentsLogModel({ id: 1, documentId: 2, logType: 'file_updated', createdAt: null, payload })

// One entry that names 1501 is enough, as a number or as text, whatever unreadable entries stand
// beside it. An entry with 15 does not count, since whole ids are compared.
test.each([
  ['signed', ['{"esignature_id"=>1501}'], false],
  ['signed', [null, '', 'nil', '{"at"=>nil}', 'null', '{"esignature_id"=>"1501"}'], false],
  ['signed', [null, '{"esignature_id"=>nil}', '{"esignature_id"=>15}', '{"other"=>1501}'], true],
  ['signed', [], true],
  ['created', [], false],
])('after "%s", with %j in the log, a signed copy is missing: %s', (status, payloads, isMissing) => {
  expect(isSignedCopyMissing(signature(status), payloads.map(log))).toBe(isMissing)
})

test('small records are read and written as the platform writes them', () => {
  const record = { a: 1, names: ['x', { b: null }] }
  expect(jsToRubyObj(record)).toBe('{"a"=>1,"names"=>["x",{"b"=>null}]}')
  expect(rubyObjToJS(jsToRubyObj(record))).toEqual(record)
})

// The words come from the translations, which must be loaded first.
test('a status without words is shown as it came', async () => {
  await initializeI18n()
  expect(['bounced_email', 'sent'].map(getEsignatureStatusText)).toEqual(['Bounced email', 'sent'])
})
