/*
 * Wires up the documents domain: its seed, its routes, its signing pages and the resolvers for
 * logs and signatures. The signature flags are derived from status at query time, so there is no
 * second copy to keep in step.
 */
import { connection } from '../../core/connection'
import type { Domain } from '../../core/domain'
import { people } from '../people/state'
import { documentRoutes } from './routes'
import { finishSignedCopies } from './signedCopies'
import { signingPages } from './signing'
import { documents, signingPage, type Signature } from './state'

export const domain: Domain = {
  seedAtStart: [documents],
  routes: documentRoutes,
  pages: signingPages,

  resolvers: {
    documents: {
      logsConnection: (_source, { documentId, logType }: { documentId: number; logType: string }, call) => {
        // Comes before the logs are read, because it may add the entries for signed copies that
        // have just fallen due.
        finishSignedCopies(call)
        return connection(
          documents(call).logs.filter(
            ({ document_id, log_type }) => document_id === documentId && log_type === logType,
          ),
        )
      },
    },

    esignature: {
      signaturesConnection: (_source, { documentId }: { documentId: number }, call) =>
        connection(documents(call).signatures.filter(({ document_id }) => document_id === documentId)),
    },

    EsignatureSignature: {
      declined: ({ status }: Signature) => status === 'declined',
      // Only "created" counts as pending here. A signature with status "pending" or
      // "bounced_email" has all three flags false.
      pending: ({ status }: Signature) => status === 'created',
      signed: ({ status }: Signature) => status === 'signed',
      // Only the person who is to sign gets the link; for others it is null.
      remoteUrl: (signature: Signature, _args, call) =>
        signature.access_id === call.me.access.id
          ? `${call.origin}/web${signingPage(call, signature.id)}`
          : null,
      signee: ({ access_id }: Signature, _args, call) => people(call).accesses.get(access_id) ?? null,
    },
  },
}
