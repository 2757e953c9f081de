import { StackActions } from 'expo-router/react-navigation'
import { useEffect } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

import { liesBelowLink } from './layOnTop'
import type { ScreenName, Screens } from './screenParams'
import { useOwnScreen } from './useOwnScreen'
import { useScreenParams } from './useScreenParams'
import { useSetParams } from './useSetParams'
import { useStackNavigation } from './useStackNavigation'

type Told<Name extends ScreenName> = NonNullable<Screens[Name]>

/**
 * For pickers: goes back to the screen that asked, and puts the choice into its parameters. If that screen isn't open, it
 * takes the picker's place. A picker that has been left already, or that lies under another screen, leads nowhere. One that
 * a link has opened only closes: a form of that name below the link has not asked it.
 */
export function useHandBack() {
  const navigation = useStackNavigation()
  const findOwnScreen = useOwnScreen()
  return <Name extends ScreenName>(opener: Name, choice: Partial<Told<Name>>) => {
    const screen = findOwnScreen()
    if (!screen?.isOnTop) return
    if (liesBelowLink(screen.stack, opener)) screen.close()
    else if (screen.stack.routes.some(({ name }) => name === opener))
      navigation.dispatch(StackActions.popTo(opener, choice, { merge: true }))
    else screen.replace(opener, choice)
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
