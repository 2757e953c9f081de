import { useMemo } from 'react'

import { useFreshAnswer } from '@/data/graphql'
import type { LogFragment } from '@/data/graphql/generated/fragments/Log'
import { GetDocumentLogsDocument } from '@/data/graphql/generated/operations/GetDocumentLogs'

import type { EsignatureModel } from './esignatures'
import { readRubyObj } from './hashText'

export const DocumentsLogType = { statusChanged: 'status_changed', fileUpdated: 'file_updated' } as const

/** Something that has happened to a document. */
export class DocumentsLogModel {
  readonly id: number
  readonly createdAt: string
  readonly documentId: number | null
  readonly logType: string
  readonly payload: string

  constructor(node: LogFragment) {
    this.id = node.id
    this.createdAt = node.createdAt ?? ''
    this.documentId = node.documentId
    this.logType = node.logType ?? ''
    this.payload = node.payload ?? ''
  }

  /** The signature after which the document's file was replaced by a signed copy. */
  get esignatureId(): number | undefined {
    const id = Number.parseInt(String(readRubyObj(this.payload).esignature_id), 10)
    return Number.isNaN(id) ? undefined : id // empty, or about something else
  }
}

/** Whether somebody has signed and the copy that shows it is still being made. */
export const isSignedCopyMissing = (
  esignature: EsignatureModel | undefined,
  logs: readonly DocumentsLogModel[],
) =>
  esignature?.status === 'signed' && !logs.some(({ esignatureId }) => esignatureId === Number(esignature.id))

/** Always as the platform has them now: they are not remembered. Absent until they have come. */
export function useGetDocumentLogs(documentId: number, logType: string) {
  const { data, loading, retry } = useFreshAnswer(GetDocumentLogsDocument, { documentId, logType })
  const nodes = data?.documents?.logsConnection.nodes
  const documentLogs = useMemo(() => nodes?.map(node => new DocumentsLogModel(node)), [nodes])
  return { documentLogs, loading, refetch: retry }
}
