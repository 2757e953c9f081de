import { type RouteProp, useRoute } from 'expo-router/react-navigation'

import type { ScreenName, Screens } from './screenParams'

/** What this screen was told. A component that stands on several screens names them all. */
export function useScreenParams<Name extends ScreenName>(...names: [Name, ...Name[]]): Screens[Name] {
  const { name, params } = useRoute<RouteProp<Screens, Name>>()
  // The compiler can't know on which screen a component will stand.
  if (__DEV__ && !names.includes(name)) throw new Error(`${name} is read as if it were ${names.join(' or ')}`)
  return params as Screens[Name]
}
