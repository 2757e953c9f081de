import type { NativeStackScreenProps } from 'expo-router/native-stack'

import type { DemoLink } from '@/session/demo'

export type DemoScreens = {
  DemoStart: DemoLink | undefined
  DemoEnd: undefined
  /** Not of this stack: it lies below, and is where both lead back to. */
  AuthLoadingScreen: undefined
}

export type DemoScreenProps<Name extends keyof DemoScreens> = NativeStackScreenProps<DemoScreens, Name>
