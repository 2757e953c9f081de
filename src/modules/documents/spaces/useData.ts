import { useEffect } from 'react'

import { useOnReturn, useRefreshing } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useDocumentsLoader } from '../records/DocumentsProvider'

/** Loads the shelves when the screen opens, when it is pulled down, and silently whenever somebody comes back to it. */
export function useData() {
  const { t } = useTranslation()
  const showToast = useToast()
  const loader = useDocumentsLoader()

  const load = async (awaitForNetwork: boolean) => {
    if (!(await loader.load(awaitForNetwork))) showToast(t('common.error'), 'error')
  }
  // A second list, which a link has opened, has the shelves already.
  const loadFirst = useEffectEvent(() => load(!loader.firstFetch))
  useEffect(() => void loadFirst(), [])
  useOnReturn(() => {
    if (!loader.firstFetch) void loader.load(true)
  })
  const { isRefreshing, onRefresh } = useRefreshing(() => load(true))
  return { isFetching: loader.isFetching, isRefreshing, onRefresh }
}
