import { useEffect } from 'react'

import { ROUTES, useStackNavigation } from '@/core/navigation'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { lostDocument } from '../records/lostDocument'

/** Nobody can take the same photo twice: a form that went with the line is back when documents are next opened. */
export function useLostDocument() {
  const navigation = useStackNavigation()
  const reopen = useEffectEvent(async () => {
    const params = await lostDocument().findUnfiled()
    if (params && navigation.isFocused()) navigation.navigate(ROUTES.documentEdit, params)
  })
  useEffect(() => void reopen(), [])
}
