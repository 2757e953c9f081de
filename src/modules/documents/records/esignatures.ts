import { useMemo } from 'react'

import { t } from '@/core/i18n'
import { graphqlClient, useAnswer } from '@/data/graphql'
import type { EsignatureFragment } from '@/data/graphql/generated/fragments/Esignature'
import { GetEsignatureSignaturesDocument } from '@/data/graphql/generated/operations/GetEsignatureSignatures'

/** How far one signer has come. */
export const EsignatureStatus = {
  CREATED: 'created',
  PENDING: 'pending',
  SIGNED: 'signed',
  DECLINED: 'declined',
  BOUNCED_EMAIL: 'bounced_email',
} as const
type EsignatureStatus = (typeof EsignatureStatus)[keyof typeof EsignatureStatus]

const isKnown = (status: string): status is EsignatureStatus =>
  Object.values<string>(EsignatureStatus).includes(status)

/** A status that the app doesn't know is shown as it came. */
export const getEsignatureStatusText = (status: string): string =>
  isKnown(status) ? t(`screens.esignatures.status.${status}`) : status

/** One signer's request to sign a document. */
export class EsignatureModel {
  readonly id: number
  readonly signed: boolean
  readonly declined: boolean
  readonly status: string
  /** The page on which this signer signs. Empty for everybody else. */
  readonly remoteUrl: string
  readonly registeredAt: string
  /** Why the signer has declined. */
  readonly data: string
  readonly signerId?: number
  readonly signerName: string
  readonly signerAvatar?: string

  constructor(node: EsignatureFragment) {
    this.id = node.id
    this.signed = node.signed ?? false
    this.declined = node.declined ?? false
    this.status = node.status ?? ''
    this.remoteUrl = node.remoteUrl ?? ''
    this.registeredAt = node.registeredAt ?? ''
    this.data = node.data ?? ''
    this.signerId = node.signee?.id
    this.signerName = node.signee?.fullName ?? ''
    this.signerAvatar = node.signee?.avatar ?? undefined
  }
}

/** For whoever has just signed: the document's preview would ask for it again until the next answer has come. */
export function markAsSigned(id: number): void {
  const fields = { signed: () => true, status: () => EsignatureStatus.SIGNED }
  graphqlClient.cache.modify({ id: `EsignatureSignature:${id}`, fields })
}

/**
 * Who is asked to sign a document, asked anew each time that it is opened: it may have been signed elsewhere. All who show
 * the same document follow a `refresh` of one of them.
 */
export function useGetEsignatureSignatures(documentId: number | string | undefined) {
  const { data, loading, hasFailed, retry } = useAnswer(GetEsignatureSignaturesDocument, {
    variables: { documentId: Number(documentId) },
    skip: documentId === undefined,
    fetchPolicy: 'cache-and-network',
  })
  const nodes = data?.esignature?.signaturesConnection.nodes
  const esignatures = useMemo(() => nodes?.map(node => new EsignatureModel(node)), [nodes])
  return { esignatures, loading, hasFailed, refresh: retry }
}
