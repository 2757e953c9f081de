import { DateTime } from 'luxon'
import { useMemo } from 'react'

import { env, joinUrl } from '@/core/config'
import { DateToStringFormat, formatDateWithLocale } from '@/core/dates'
import { useOnReturn } from '@/core/hooks'
import { PreviewFileType } from '@/core/navigation'
import { useAnswer } from '@/data/graphql'
import type { TaskDocumentFragment } from '@/data/graphql/generated/fragments/TaskDocument'
import type { TaskFileFragment } from '@/data/graphql/generated/fragments/TaskFile'
import { GetDocumentTaskFilesDocument } from '@/data/graphql/generated/operations/GetDocumentTaskFiles'
import { GetTaskFilesDocument } from '@/data/graphql/generated/operations/GetTaskFiles'

export class TaskFile {
  readonly id
  readonly taskId
  readonly filename
  readonly contentType
  readonly createdAt
  private readonly path

  constructor(
    node: TaskFileFragment | TaskDocumentFragment,
    /** Somebody has uploaded it for the task, and may remove it again. The others came with the task. */
    readonly isDocument = false,
  ) {
    this.id = node.id
    this.taskId = node.taskId ?? undefined
    this.filename = node.filename ?? ''
    this.contentType = node.contentType ?? undefined
    this.createdAt = node.createdAt ?? undefined
    this.path = node.path ?? ''
  }

  /** Where the platform keeps it. */
  get address() {
    return joinUrl(env().apiEndpoint, this.path)
  }

  get UIDate() {
    if (!this.createdAt) return ''
    return formatDateWithLocale(DateTime.fromISO(this.createdAt), DateToStringFormat.longMonthDay)
  }

  /** As what the app can show it, if at all. */
  get previewType(): PreviewFileType | undefined {
    const type = this.contentType
    if (type === 'application/pdf') return PreviewFileType.pdf
    if (type?.startsWith('image')) return PreviewFileType.image
    return type?.startsWith('video') ? PreviewFileType.video : undefined
  }
}

/** The files that came with a task. */
export function useTaskFiles(taskId: number) {
  const { data, ...state } = useAnswer(GetTaskFilesDocument, { variables: { taskId } })
  useOnReturn(state.retry)
  const nodes = data?.tasks?.taskFilesConnection.nodes
  const files = useMemo(() => nodes?.map(node => new TaskFile(node)), [nodes])
  return { ...state, files }
}

/** What was uploaded for a task. */
export function useTaskFileDocuments(taskId: number) {
  const { data, ...state } = useAnswer(GetDocumentTaskFilesDocument, {
    variables: { taskId },
    fetchPolicy: 'cache-and-network', // a colleague who has the task too may have sent something
  })
  useOnReturn(state.retry)
  const nodes = data?.tasks?.uploadDocumentTaskFilesConnection.nodes
  const files = useMemo(() => nodes?.map(node => new TaskFile(node, true)), [nodes])
  return { ...state, files }
}
