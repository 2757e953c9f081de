import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect } from 'react'

import { ROUTES, useLeadOn, useScreenParams, useSetParams, useStackNavigation } from '@/core/navigation'
import { useEffectEvent } from '@/platform/useEffectEvent'

/** Long enough to see where "back" will lead. */
const PAUSE = 1000

/** Opens the post that a link names, over the feed. Whoever has gone elsewhere before doesn't want it any more. */
export function useLink() {
  const navigation = useStackNavigation()
  const leadOn = useEffectEvent(useLeadOn())
  const setParams = useSetParams(ROUTES.communities)
  const id: unknown = useScreenParams(ROUTES.communities)?.id
  const isFocused = useIsFocused()

  useEffect(() => {
    if (id) return navigation.addListener('blur', () => setParams({ id: undefined }))
  }, [id, navigation, setParams])

  useEffect(() => {
    if (typeof id !== 'string' || !id || !isFocused) return
    const open = () => {
      setParams({ id: undefined }) // or the same link, pressed again, would stop here
      leadOn(ROUTES.postShow, { id: Number.parseInt(id, 10) }, 'id')
    }
    // Nobody has to see a feed that a link has laid over another screen: "back" will not lead there.
    const pause = setTimeout(open, navigation.getState().index > 0 ? 0 : PAUSE)
    return () => clearTimeout(pause)
  }, [id, isFocused, navigation, setParams])
}
