import { found, refuse } from '../../core/answer'
import { open, type OpenCall, type Routes } from '../../core/domain'
import { escapeHtml, page } from '../../core/send'
import { inbox } from '../inbox/state'
import { people } from '../people/state'
import { replaceFile } from './signedCopies'
import { documents, type Document, type Signature } from './state'

function findSignature(call: OpenCall): Signature {
  const path = call.path.replace(/\/sign$/, '')
  if (!call.platform.signer.hasSigned(path, call.query.text('signature')))
    refuse(403, 'This link is not valid')
  return found(documents(call).signatures.get(call.params.number('id')), 'signature')
}

/** Puts the name under a document, and nobody asks for it any more. The signed copy takes a while longer. */
function sign(call: OpenCall, signature: Signature) {
  const { all, signatures } = documents(call)
  Object.assign(signature, { status: 'signed', registered_at: call.platform.now().toISOString() })
  const document = all.get(signature.document_id)
  const isComplete = signatures
    .filter(({ document_id }) => document_id === signature.document_id)
    .every(({ status }) => status === 'signed')
  if (document) document.signature_status = isComplete ? 'completed' : 'partially_signed'
  stopAsking(call, 'pending_signature', signature.access_id, signature.document_id)
}

function stopAsking(call: OpenCall, type: string, accessId: number | undefined, documentId: number) {
  const { requests } = inbox(call)
  const answered = requests.filter(
    request =>
      request.type === type && request.access_id === accessId && request.resource_identifier === documentId,
  )
  for (const { id } of answered) requests.remove(id)
}

interface Form {
  document: Document | undefined
  signatureId?: number
  /** What is done here, and what the page says when it is. */
  verb: string
  news: string
  /** Where the page sends what somebody has done, seen from its own address. */
  action: string
  field?: string
}

/**
 * A page in a window of the app's. It tells that window how far it has come, by news that the app knows and one that it
 * doesn't; and it can be made to fail, since pages do.
 */
function drawForm({ document, signatureId = 0, verb, news, action, field = '' }: Form) {
  const name = escapeHtml(document?.filename ?? 'this document')
  return page(
    verb,
    `<h1>${verb} ${name}</h1><form>${field}<button>${verb}</button></form>
<button type="button" id="fail">Let this page fail</button><script>
const tell = event => window.postMessage({ event, documentId: ${document?.id ?? 0}, signatureId: ${signatureId} }, '*')
addEventListener('load', () => setTimeout(() => { tell('ready'); tell('resized') }))
document.getElementById('fail').onclick = () => { throw new Error('This page was made to fail') }
document.forms[0].onsubmit = async event => {
  event.preventDefault()
  const answer = await fetch(${JSON.stringify(action)}, { method: 'POST' })
  tell(answer.ok ? '${news}' : 'error')
}</script>`,
  )
}

const findForm = (call: OpenCall) => {
  const document = documents(call).all.get(call.params.number('id'))
  return document?.status && !document.is_in_trash ? document : undefined
}

/** Pages of the web front end. Who opens them in a browser brings no session along: it lies in the app. */
export const signingPages: Routes = {
  'GET /signatures/:id': open(call => {
    const { id, document_id } = findSignature(call)
    return drawForm({
      document: documents(call).all.get(document_id),
      signatureId: id,
      verb: 'Sign',
      news: 'signed',
      action: `${id}/sign?signature=${call.query.text('signature')}`,
    })
  }),

  'POST /signatures/:id/sign': open(call => {
    const signature = findSignature(call)
    if (signature.status !== 'created') refuse(422, 'This was signed before')
    sign(call, signature)
  }),

  'GET /my-documents/:folder/:id': open(call => {
    const document = findForm(call)
    if (!document) return page('Quorvelle', '<h1>There is nothing to fill in</h1>', 404)
    return drawForm({
      document,
      verb: 'Fill in',
      news: 'quorvelleFilled',
      action: `${document.id}/fill`,
      field:
        '<label>Size of your apron <input aria-label="Size of your apron" name="size" value="M"></label>',
    })
  }),

  'POST /my-documents/:folder/:id/fill': open(call => {
    const document = found(findForm(call), 'document')
    if (document.status !== 'to_fill') refuse(422, 'This was filled in before')
    document.status = 'filled'
    const accessId = people(call).employees.get(document.employee_id)?.access_id
    replaceFile(call, document, 'Filled in', accessId)
    stopAsking(call, 'document_to_fill', accessId, document.id)
  }),
}
