import { useEffect, useRef, useState } from 'react'

import { useRetryOnReturn } from '@/core/hooks'
import { ErrorLogger } from '@/core/logging'
import type { DocumentModel } from '@/data/stores/documents'
import { downloadFileToStorage } from '@/data/stores/files'
import { useEffectEvent } from '@/platform/useEffectEvent'

/** A PDF is known by its name to whatever it is shared with. */
export function getLocalName({
  sanitizedFilename,
  isPdf,
}: Pick<DocumentModel, 'sanitizedFilename' | 'isPdf'>) {
  return isPdf && !sanitizedFilename.endsWith('.pdf') ? `${sanitizedFilename}.pdf` : sanitizedFilename
}

interface LocalCopy {
  document: DocumentModel
  state: string
  isFocused: boolean
  /** Fetches the document anew: a signed copy lies at an address of its own. */
  onRefresh?: () => Promise<unknown>
}

/**
 * Brings the document's file to the device each time that the screen comes into view, and whenever its state says that
 * the file is another one now. The copy that is there stays until a newer one is; `isLoading` is for who has none yet.
 */
export function useLocalCopy({ document, state, isFocused, onRefresh }: LocalCopy) {
  const [uri, setUri] = useState<string>()
  const [hasFailed, setHasFailed] = useState(false)
  const attempts = useRef({ begun: 0, shown: 0 })

  const fetchLocalUri = async () => {
    const attempt = ++attempts.current.begun
    setHasFailed(false)
    try {
      if (attempt > 1) await onRefresh?.().catch(() => {}) // the address that is known may do
      const copy = await downloadFileToStorage(document.previewUri, getLocalName(document))
      if (attempt < attempts.current.shown) return // it was slower than a later one
      attempts.current.shown = attempt
      setUri(copy)
    } catch (error) {
      ErrorLogger.trackError(error, { type: 'Documents', hint: 'A document could not be downloaded' })
      if (attempt === attempts.current.begun) setHasFailed(true)
    }
  }
  const start = useEffectEvent(fetchLocalUri)
  useEffect(() => {
    if (isFocused) void start()
  }, [state, isFocused])
  useRetryOnReturn(hasFailed, fetchLocalUri)

  return { uri, isLoading: !uri && !hasFailed, retry: fetchLocalUri }
}
