import { useEffect, useState } from 'react'

import { useTranslation } from '@/core/i18n'
import type { PreviewFileType } from '@/core/navigation'
import { downloadFileToStorage } from '@/data/stores/files'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

/** A file to look at: one that lies on the device, or one of the platform and the name to keep it under. */
export interface PreviewFile {
  /** Absent for files that the app can't show. */
  type?: PreviewFileType
  localUri?: string
  uriToDownload?: string
  filename?: string
}

/** Where the file lies on the device, once it is there; or that it could not be brought there. */
export function useLocalFile({ localUri, uriToDownload, filename }: PreviewFile) {
  const { t } = useTranslation()
  const showToast = useToast()
  const [downloaded, setDownloaded] = useState<string>()
  const [hasFailed, setHasFailed] = useState(false)

  const fail = useEffectEvent(() => {
    showToast(t('common.error'), 'error')
    setHasFailed(true)
  })
  useEffect(() => {
    if (!uriToDownload || !filename) return
    downloadFileToStorage(uriToDownload, filename)
      .then(setDownloaded)
      .catch(() => fail())
  }, [uriToDownload, filename])

  return { uri: downloaded ?? localUri, hasFailed }
}
