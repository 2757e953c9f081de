import { useEffect } from 'react'

import { t } from '@/core/i18n'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { takeCutChange } from '@/session'

/** Tells whoever comes back after their session ended over something that was being saved. */
export function useCutChange(isReady: boolean): void {
  const showToast = useToast()
  const tell = useEffectEvent(async () => {
    if (await takeCutChange()) showToast(t('common.ended_while_saving'), 'warning')
  })
  useEffect(() => {
    if (isReady) void tell()
  }, [isReady])
}
