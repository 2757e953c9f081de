import { links, note } from '../device/browserDevice'
import { createAddress, createMapAddress, isOwn, isWebPage, mayOpen, scheme } from './ownScheme'
import type { Linking } from './types'

/** A page keeps its address when it was followed. */
let isTaken = false

/** A link into the app looks the same here as on a phone; the page's own address counts as the one that started it. */
export const linking: Linking = {
  scheme,
  createAddress,
  async open(address) {
    if (!mayOpen(address)) return false
    note({ did: 'open', address })
    if (isOwn(address)) links.emit(address)
    if (isWebPage(address)) window.open(address, '_blank', 'noopener')
    return true
  },
  openPage: address => linking.open(address),
  async openMap(place) {
    note({ did: 'open', address: createMapAddress(place) })
    return true
  },
  openSettings: async () => note({ did: 'openSettings' }),
  async getInitialAddress() {
    const path = window.location.pathname + window.location.search
    return path === '/' ? null : createAddress(path)
  },
  async takeInitialAddress() {
    if (isTaken) return null
    isTaken = true
    return linking.getInitialAddress()
  },
  onAddress: links.addListener,
}
