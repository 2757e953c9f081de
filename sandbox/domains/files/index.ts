import { Answer, found, refuse } from '../../core/answer'
import { open, type Domain } from '../../core/domain'
import { files } from './state'

export const domain: Domain = {
  routes: {
    'GET /files/:id': open(call => {
      if (!call.platform.signer.hasSigned(call.path, call.query.text('signature'))) {
        refuse(403, 'This address is not signed by this sandbox')
      }
      const file = found(files(call).all.get(call.params.number('id')), 'file')
      const disposition = call.query.flag('inline') === false ? 'attachment' : 'inline'
      return new Answer(200, file.bytes, {
        headers: {
          'Content-Type': file.content_type,
          'Content-Disposition': `${disposition}; filename*=UTF-8''${encodeURIComponent(file.filename)}`,
          'Cache-Control': 'private, max-age=3600',
          // What somebody has uploaded must not run as a page of this origin.
          'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
          'X-Content-Type-Options': 'nosniff',
        },
      })
    }),
  },
}
