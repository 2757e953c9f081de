import { useEffect, useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { networkErrorStore } from '@/core/network'
import { createSingleton } from '@/core/state'
import { DocumentCollection, type DocumentModel } from '@/data/stores/documents'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

/** Files that somebody had picked when the line was lost: that takes every screen away. */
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
  const { t } = useTranslation()
  const showToast = useToast()
  const [documents] = useState(() => new DocumentCollection(lostAttachments().of(leaveId)))
  const [isFetching, setIsFetching] = useState(leaveId !== undefined)

  useEffect(() => {
    lostAttachments().reset()
    return () => {
      const isLineLost = networkErrorStore().connected === false
      if (isLineLost)
        lostAttachments().keep(
          leaveId,
          documents.filter(({ isNew }) => isNew),
        )
    }
  }, [documents, leaveId])

  const load = useEffectEvent(() =>
    documents
      .fetch({ data: { leave_id: leaveId }, remove: false, awaitForNetwork: true })
      .catch(() => showToast(t('common.error'), 'error'))
      .finally(() => setIsFetching(false)),
  )
  useEffect(() => {
    if (leaveId !== undefined) void load()
  }, [leaveId])

  return { documents, isFetching }
}
