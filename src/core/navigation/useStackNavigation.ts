import type { NativeStackNavigationProp } from 'expo-router/native-stack'
import { type ParamListBase, useNavigation } from 'expo-router/react-navigation'

/** The stack that holds the screens of time tracking: the tab's own, or that of the whole signed-in app. */
export const useStackNavigation = () => useNavigation<NativeStackNavigationProp<ParamListBase>>()
