import { clearInitialURL } from 'expo-linking'
import { Linking as System } from 'react-native'

import { nativeDevice } from '../nativeDevice'
import { createAddress, createMapAddress, isWebPage, mayOpen, scheme } from './ownScheme'
import type { Linking } from './types'

async function openOutside(address: string) {
  try {
    await System.openURL(address) // asking first would need every other app's scheme in the manifest
    return true
  } catch {
    return false
  }
}

/**
 * A link is opened once. It would be there again whenever the scripts start anew, and the one that has just started a
 * demo would ask for the next.
 */
function forgetLink() {
  clearInitialURL()
  nativeDevice?.forgetLink()
}

export const linking: Linking = {
  scheme,
  createAddress,
  open: async address => mayOpen(address) && openOutside(address),
  openMap: place => openOutside(createMapAddress(place)),
  async openPage(address) {
    if (!isWebPage(address)) return linking.open(address)
    try {
      const { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } = await import('expo-web-browser')
      const { preferredBrowserPackage, defaultBrowserPackage } = await getCustomTabsSupportingBrowsersAsync()
      // Left to itself, the system would hand some addresses of the platform back to this app.
      const browserPackage = preferredBrowserPackage ?? defaultBrowserPackage
      await openBrowserAsync(address, { browserPackage, createTask: false }) // its own task would show an older page
      return true
    } catch {
      return linking.open(address) // a phone without a browser that can lie over an app
    }
  },
  openSettings: () => System.openSettings(),
  getInitialAddress: async () => nativeDevice?.readLink() ?? null,
  async takeInitialAddress() {
    const address = await linking.getInitialAddress()
    forgetLink()
    return address
  },
  onAddress(listener) {
    const subscription = System.addEventListener('url', ({ url }) => {
      forgetLink()
      listener(url)
    })
    return () => subscription.remove()
  },
}
