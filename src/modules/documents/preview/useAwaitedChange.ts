import { useEffect, useRef } from 'react'

import { useOnReturn, usePoll } from '@/core/hooks'
import { type DocumentModel, DocumentStatus } from '@/data/stores/documents'

import { filledIn } from '../records/filledIn'
import { updatedDocumentStore } from '../records/updatedDocumentStore'

const INTERVAL = 2000

interface AwaitedChange {
  document: DocumentModel
  isAwaited: boolean
  refreshSignatures: () => Promise<unknown>
  onRefresh?: () => Promise<unknown>
}

/**
 * Asks for the document again and again while it waits for the person or for its signed copy, one question at a time.
 * It goes on behind the page in which they sign, and asks at once when they are back, as for any document: nobody is to
 * sign twice, or to read what has been replaced. Who can't fetch it anew gets one look at its signatures each time.
 */
export function useAwaitedChange({ document, isAwaited, refreshSignatures, onRefresh }: AwaitedChange) {
  const isBusy = useRef(false)
  const ask = async () => {
    if (isBusy.current) return
    isBusy.current = true
    updatedDocumentStore().addUpdatedDocument(Number(document.id)) // the lists below show it too
    void refreshSignatures()
    if (!onRefresh) return
    await onRefresh().catch(() => {}) // the next question may get through
    isBusy.current = false
  }
  useEffect(
    () =>
      filledIn.addListener(id => id === document.id && document.receive({ status: DocumentStatus.Filled })),
    [document],
  )
  usePoll(ask, isAwaited ? INTERVAL : null)
  useOnReturn(() => {
    isBusy.current = false
    void ask()
  })
}
