import { useState } from 'react'

import { inTime, useAsyncData } from '@/core/hooks'
import { ErrorLogger } from '@/core/logging'
import { type Attachment, downloadFileToStorage } from '@/data/stores/files'

/** Receipts are photographs, and these are large. */
const LONGEST_DOWNLOAD = 60_000

/** Brings a file of the platform to the device, where it can be shown; what was picked there is there already. */
export function useLocalCopy({ resource, sanitizedFilename }: Attachment) {
  const [outcome, setOutcome] = useState<{ uri?: string; hasFailed: boolean }>({ hasFailed: false })
  const [attempt, setAttempt] = useState(0)

  useAsyncData(
    async isLatest => {
      setOutcome({ hasFailed: false })
      try {
        const uri = await inTime(downloadFileToStorage(resource, sanitizedFilename), LONGEST_DOWNLOAD)
        if (isLatest()) setOutcome({ uri, hasFailed: false })
      } catch (error) {
        ErrorLogger.trackError(error)
        if (isLatest()) setOutcome({ hasFailed: true })
      }
    },
    [resource, sanitizedFilename, attempt],
  )
  return { ...outcome, retry: () => setAttempt(attempt + 1) }
}
