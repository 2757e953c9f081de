import { Linking as System } from 'react-native'

import { createAddress, mayOpen } from './ownScheme'
import type { Linking } from './types'

export const linking: Linking = {
  createAddress,
  async open(address) {
    if (!mayOpen(address)) return false
    try {
      await System.openURL(address) // asking first would need every other app's scheme in the manifest
      return true
    } catch {
      return false
    }
  },
  openSettings: () => System.openSettings(),
  getInitialAddress: () => System.getInitialURL(),
  onAddress(listener) {
    const subscription = System.addEventListener('url', ({ url }) => listener(url))
    return () => subscription.remove()
  },
}
