import { useEffect } from 'react'

import type { DocumentModel } from '@/data/stores/documents'
import { loadingStore } from '@/orlim/stores/loadingStore'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { type TaskDetail, useResolveTask } from '../../records'

/** Nobody has to tick off a signature: the task is done once the document has them all. */
export function useResolveIfSigned(task: TaskDetail, document: DocumentModel | undefined) {
  const { resolveTask } = useResolveTask(task.type)
  const isSigned = document?.signatureStatus === 'completed' && !task.completedAt

  const resolve = useEffectEvent(async () => {
    loadingStore().setLoading(true)
    try {
      await resolveTask({ id: task.id, done: true })
    } catch {
      // The line was lost. The next opening of the task closes it.
    } finally {
      loadingStore().setLoading(false)
    }
  })
  useEffect(() => {
    if (isSigned) void resolve()
  }, [isSigned, task.id])
}
