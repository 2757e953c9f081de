import { found, refuse } from '../../core/answer'
import { open, type OpenCall, type Routes } from '../../core/domain'
import { escapeHtml, page } from '../../core/send'
import { inbox } from '../inbox/state'
import { documents, type Signature } from './state'

function findSignature(call: OpenCall): Signature {
  const path = call.path.replace(/\/sign$/, '')
  if (!call.platform.signer.hasSigned(path, call.query.text('signature')))
    refuse(403, 'This link is not valid')
  return found(documents(call).signatures.get(call.params.number('id')), 'signature')
}

/** Puts the name under a document: the signed copy is there at once, and nobody asks for it any more. */
function sign(call: OpenCall, signature: Signature) {
  const { all, logs, signatures } = documents(call)
  const registered_at = call.platform.now().toISOString()
  Object.assign(signature, { status: 'signed', registered_at })
  const document = all.get(signature.document_id)
  const isComplete = signatures
    .filter(({ document_id }) => document_id === signature.document_id)
    .every(({ status }) => status === 'signed')
  if (document) document.signature_status = isComplete ? 'completed' : 'partially_signed'
  logs.add({
    document_id: signature.document_id,
    log_type: 'file_updated',
    payload: `{"esignature_id"=>${signature.id}}`,
    created_at: registered_at,
  })
  for (const request of inbox(call).requests.all) {
    const isAnswered =
      request.type === 'pending_signature' &&
      request.access_id === signature.access_id &&
      request.resource_identifier === signature.document_id
    if (isAnswered) inbox(call).requests.remove(request.id)
  }
}

/** The page in which somebody signs. It tells the window that shows it how far it has come. */
export const signingPages: Routes = {
  'GET /signatures/:id': open(call => {
    const signature = findSignature(call)
    const document = documents(call).all.get(signature.document_id)
    const name = escapeHtml(document?.filename ?? 'this document')
    const tell = (event: string) =>
      `window.postMessage({event:'${event}',documentId:${signature.document_id},signatureId:${signature.id}},'*')`
    const action = `${call.path.split('/').pop()}/sign?signature=${call.query.text('signature')}`
    return page(
      'Sign',
      `<h1>Sign ${name}</h1><button id="sign">Sign</button><script>${tell('ready')}
document.getElementById('sign').onclick = async () => {
  const answer = await fetch(${JSON.stringify(action)}, { method: 'POST' })
  if (answer.ok) { ${tell('signed')} } else { ${tell('error')} }
}</script>`,
    )
  }),

  'POST /signatures/:id/sign': open(call => {
    const signature = findSignature(call)
    if (signature.status !== 'created') refuse(422, 'This was signed before')
    sign(call, signature)
  }),
}
