import { Slot } from 'expo-router'

import { fonts } from '@/platform/fonts'

fonts.register()

export default function RootLayout() {
  return <Slot />
}
