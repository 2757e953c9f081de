import { useEffect, useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { downloadFileToStorage } from '@/data/stores/files'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

import type { PreviewFile } from '../../screenParams'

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
