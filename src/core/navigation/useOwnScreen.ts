import { type NavigationAction, StackActions, useRoute } from 'expo-router/react-navigation'
import { useEffect, useRef } from 'react'

import { useStackNavigation } from './useStackNavigation'

/**
 * Finds this screen among the open ones, for what follows a late answer. There is none any more once somebody has left
 * it, or once the component that asks is gone: a link shows another record on the same screen, and whoever writes there
 * must not be taken away.
 */
export function useOwnScreen() {
  const navigation = useStackNavigation()
  const { key: source } = useRoute()
  const isThere = useRef(true)
  useEffect(() => {
    isThere.current = true
    return () => void (isThere.current = false)
  }, [])

  return () => {
    if (!isThere.current) return undefined
    const stack = navigation.getState()
    const { key: target, routes } = stack
    const place = routes.findIndex(({ key }) => key === source)
    if (place === -1) return undefined
    /** Changes the stack from here, also while another tab shows. */
    const dispatch = (action: NavigationAction) => navigation.dispatch({ ...action, source, target })
    return {
      stack,
      place,
      isOnTop: place === routes.length - 1,
      dispatch,
      /** The first screen of a stack stays. */
      close: () => place > 0 && dispatch(StackActions.pop()),
    }
  }
}
