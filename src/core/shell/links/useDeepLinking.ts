import { useEffect } from 'react'

import { openWaitingLink } from './openLink'

/** While the tabs are shown, links lead into them; one that came earlier opens now. */
export function useDeepLinking(): void {
  useEffect(() => {
    openWaitingLink(true)
    return () => openWaitingLink(false)
  }, [])
}
