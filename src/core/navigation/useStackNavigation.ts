import type { NativeStackNavigationProp } from 'expo-router/native-stack'
import { useNavigation } from 'expo-router/react-navigation'

import type { Screens } from './screenParams'

/** The way to other screens. Any screen can be opened from any other, wherever in the navigators both lie. */
export const useStackNavigation = () => useNavigation<NativeStackNavigationProp<Screens>>()
