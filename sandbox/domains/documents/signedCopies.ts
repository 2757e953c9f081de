import type { Platform } from '../../core/platform'
import { writeSample } from '../files/samples'
import { storeFile } from '../files/state'
import { fullName } from '../people/records'
import { people } from '../people/state'
import { documents, type Document } from './state'

type Caller = { platform: Platform }

/** How long after the signature its copy is there. */
const MAKING_TIME = 5000

/** In place of the document's file comes one that tells what was done with it, and by whom. */
export function replaceFile(from: Caller, document: Document, deed: string, accessId: number | undefined) {
  const person = people(from).accesses.get(accessId)
  const text = `${deed} by ${person ? fullName(person) : 'somebody'}`
  document.file_id = storeFile(from, writeSample(document.filename, text)).id
}

/**
 * Puts the signed copies in place whose time has come, and writes that into the documents' logs. Called by whoever is
 * about to show any of it.
 */
export function finishSignedCopies(from: Caller) {
  const { all, logs, signatures } = documents(from)
  const now = from.platform.now().getTime()
  for (const signature of signatures.filter(({ status }) => status === 'signed')) {
    const payload = `{"esignature_id"=>${signature.id}}`
    const { document_id } = signature
    const document = all.get(document_id)
    const isDue = now - Date.parse(signature.registered_at) >= MAKING_TIME
    if (!document || !isDue || logs.find(log => log.payload === payload)) continue
    replaceFile(from, document, 'Signed', signature.access_id)
    logs.add({
      document_id,
      log_type: 'file_updated',
      payload,
      created_at: from.platform.now().toISOString(),
    })
  }
}
