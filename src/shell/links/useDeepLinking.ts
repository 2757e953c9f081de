import { useEffect } from 'react'

import { navigationRef } from '@/core/navigation'

import { openWaitingLink } from './openLink'

/** A link that came before the tabs opens as soon as the navigation has taken them in. */
export function useDeepLinking(): void {
  useEffect(() => navigationRef.addListener('state', openWaitingLink), [])
}
