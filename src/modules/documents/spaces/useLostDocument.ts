import { useEffect } from 'react'

import { useOnReturn } from '@/core/hooks'
import { ROUTES, useIsInFront, useScreenParams, useStackNavigation } from '@/core/navigation'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { lostDocument } from '../records/lostDocument'

/** Nobody can take the same photo twice: a form that was taken away is back when somebody next comes to their documents. */
export function useLostDocument() {
  const navigation = useStackNavigation()
  const isInFront = useIsInFront()
  const { 'document-id': linkedId } = useScreenParams(ROUTES.documentsScreen) ?? {}
  const reopen = async () => {
    const params = await lostDocument().findUnfiled()
    if (params && isInFront()) navigation.navigate(ROUTES.documentEdit, params)
  }
  const reopenFirst = useEffectEvent(reopen)
  useEffect(() => void reopenFirst(), [])
  useOnReturn(() => !linkedId && reopen()) // whoever follows a link wants to see where it leads
}
