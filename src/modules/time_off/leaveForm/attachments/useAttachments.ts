import { useEffect, useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { areScreensTakenAway } from '@/core/navigation'
import { createSingleton } from '@/core/state'
import { requireSuccess } from '@/data/http'
import { DocumentCollection, type DocumentModel } from '@/data/stores/documents'

/** Files that somebody had picked when the screen was taken away. */
class LostAttachments {
  private leaveId?: number = undefined
  private files: readonly DocumentModel[] = []

  keep(leaveId: number | undefined, files: readonly DocumentModel[]) {
    this.leaveId = leaveId
    this.files = files
  }

  of(leaveId: number | undefined) {
    return this.leaveId === leaveId ? this.files : []
  }

  reset() {
    this.keep(undefined, [])
  }
}

const lostAttachments = createSingleton(LostAttachments, { emptiedAtLogout: true })

/** What is attached to a leave, with what has been picked for it and goes up when it is saved. */
export function useAttachments(leaveId: number | undefined) {
  const [documents] = useState(() => new DocumentCollection(lostAttachments().of(leaveId)))

  useEffect(() => {
    lostAttachments().reset()
    return () => {
      if (areScreensTakenAway())
        lostAttachments().keep(
          leaveId,
          documents.filter(({ isNew }) => isNew),
        )
    }
  }, [documents, leaveId])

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
