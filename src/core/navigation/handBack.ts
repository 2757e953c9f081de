import { StackActions } from 'expo-router/react-navigation'
import { useEffect } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

import type { ScreenName, Screens } from './screenParams'
import { useOwnScreen } from './useOwnScreen'
import { useScreenParams } from './useScreenParams'
import { useSetParams } from './useSetParams'
import { useStackNavigation } from './useStackNavigation'

type Told<Name extends ScreenName> = NonNullable<Screens[Name]>

/**
 * For pickers: goes back to the screen that asked, over whatever lies between, and lays the choice over what that
 * screen was told. A picker that has been left already, or that lies under another screen, takes nobody back.
 */
export function useHandBack() {
  const navigation = useStackNavigation()
  const findOwnScreen = useOwnScreen()
  return <Name extends ScreenName>(opener: Name, choice: Partial<Told<Name>>) => {
    if (findOwnScreen()?.isOnTop) navigation.dispatch(StackActions.popTo(opener, choice, { merge: true }))
  }
}

/** For the screen that asked: takes what a picker handed back, once, and forgets it. */
export function useHandedBack<Name extends ScreenName, Key extends keyof Told<Name>>(
  screen: Name,
  key: Key,
  take: (choice: Exclude<Told<Name>[Key], undefined>) => void,
) {
  const params = useScreenParams(screen) as Partial<Told<Name>> | undefined
  const setParams = useSetParams(screen)
  const choice = params?.[key]
  const takeOnce = useEffectEvent((given: Exclude<Told<Name>[Key], undefined>) => {
    setParams({ [key]: undefined } as Partial<Screens[Name]>)
    take(given)
  })
  useEffect(() => {
    if (choice !== undefined) takeOnce(choice as Exclude<Told<Name>[Key], undefined>)
  }, [choice])
}
