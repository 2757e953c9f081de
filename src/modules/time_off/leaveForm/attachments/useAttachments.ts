import { reaction } from 'mobx'
import { useEffect, useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { requireSuccess } from '@/data/http'
import { useDraftState } from '@/data/rest'
import { DocumentCollection, type DocumentModel } from '@/data/stores/documents'
import type { LeaveModel } from '@/data/stores/timeoff'
import { useEffectEvent } from '@/platform/useEffectEvent'

const isPicked = ({ isNew }: DocumentModel) => isNew
const none: readonly DocumentModel[] = []

/** What is attached to a leave, with what has been picked for it and goes up when it is saved. */
export function useAttachments(leave: LeaveModel, leaveId: number | undefined) {
  const [picked, setPicked] = useDraftState(leave, 'files', none)
  const [documents] = useState(() => new DocumentCollection(picked.filter(isPicked)))
  const keepPicked = useEffectEvent(setPicked)
  useEffect(() => reaction(() => documents.filter(isPicked), keepPicked), [documents])

  const { loading, hasFailed, retry } = useAsyncData(async () => {
    if (leaveId === undefined) return
    const data = { leave_id: leaveId }
    requireSuccess(await documents.fetch({ data, remove: false, awaitForNetwork: true }))
  }, [documents, leaveId])

  return {
    documents,
    isFetching: loading && leaveId !== undefined,
    onRetryDocuments: hasFailed ? retry : undefined,
  }
}
