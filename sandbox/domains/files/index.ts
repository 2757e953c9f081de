/*
 * Serves stored files at signed addresses and refuses others with 403. A download goes through a
 * redirect: its own signature is checked, then the file's path is signed anew and handed out under
 * another origin.
 */
import { Answer, refuse } from '../../core/answer'
import { otherOrigin } from '../../core/cors'
import { open, type Domain, type OpenCall } from '../../core/domain'
import { serveFile } from './state'

function checkAddress(call: OpenCall) {
  if (!call.platform.signer.hasSigned(call.path, call.query.text('signature'))) {
    refuse(403, 'This address is not signed by this sandbox')
  }
}

export const domain: Domain = {
  routes: {
    'GET /files/:id': open(call => {
      checkAddress(call)
      return serveFile(call, call.params.number('id'), call.query.flag('inline') !== false)
    }),

    'GET /downloads/:id': open(call => {
      checkAddress(call)
      const path = call.platform.signer.sign(`/files/${call.params.number('id')}`)
      const inline = call.query.flag('inline') !== false
      // `inline` joins after signing, which works because checkAddress compares the signature with
      // the path alone.
      const Location = `${otherOrigin(call.origin)}/storage${path}&inline=${inline}`
      return new Answer(302, undefined, { headers: { Location } })
    }),
  },
}
