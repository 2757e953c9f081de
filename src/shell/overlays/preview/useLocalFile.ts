import { useEffect } from 'react'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import type { PreviewFileType } from '@/core/navigation'
import { downloadFileToStorage } from '@/data/stores/files'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { nameOf } from './saveElsewhere'

/** A file to look at: one that lies on the device, or one of the platform and the name to keep it under. */
export interface PreviewFile {
  /** Absent for files that the app can't show. */
  type?: PreviewFileType
  localUri?: string
  uriToDownload?: string
  filename?: string
}

async function fetchFile({ localUri, uriToDownload, filename }: PreviewFile) {
  if (uriToDownload) return downloadFileToStorage(uriToDownload, filename || nameOf(uriToDownload))
  if (!localUri) throw new Error('The file has no address') // the platform may still be making it
  return undefined
}

/** Where the file lies on the device, once it is there; or that it could not be brought there. */
export function useLocalFile(file: PreviewFile) {
  const { localUri, uriToDownload, filename } = file
  const { t } = useTranslation()
  const showToast = useToast()
  const { data, hasFailed, retry } = useAsyncData(() => fetchFile(file), [localUri, uriToDownload, filename])
  const tellFailure = useEffectEvent(() => showToast(t('common.error'), 'error'))
  useEffect(() => {
    if (hasFailed) tellFailure()
  }, [hasFailed])

  return { uri: data ?? localUri, hasFailed, retry }
}
