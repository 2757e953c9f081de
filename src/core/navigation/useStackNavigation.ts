import type { NativeStackNavigationProp } from 'expo-router/native-stack'
import { useNavigation } from 'expo-router/react-navigation'

import type { Screens } from './screenParams'

/** Knows nothing of the screen that it is used on: `useSetParams` does. */
type Navigation = Omit<NativeStackNavigationProp<Screens>, 'setParams'>

/** The way to other screens. Any screen can be opened from any other, wherever in the navigators both lie. */
export const useStackNavigation = () => useNavigation<Navigation>()
