import type { Screens } from './screenParams'
import { useOwnScreen } from './useOwnScreen'

/** Puts another screen in the place of this one, and of no other: somebody may have gone back or on meanwhile. */
export function useReplaceScreen() {
  const findOwnScreen = useOwnScreen()
  return <Name extends keyof Screens>(name: Name, params: Screens[Name]) =>
    findOwnScreen()?.replace(name, params)
}
