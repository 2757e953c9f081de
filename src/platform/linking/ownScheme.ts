import Constants from 'expo-constants'

export const scheme = [Constants.expoConfig?.scheme].flat()[0] ?? 'quorvelle'

export const createAddress = (path: string) => `${scheme}://${path.replace(/^\/+/, '')}`

const protocolOf = (address: string) => /^\s*([a-z][a-z\d+.-]*:)/i.exec(address)?.[1]?.toLowerCase()

export const isOwn = (address: string) => protocolOf(address) === `${scheme}:`

export const isWebPage = (address: string) => ['http:', 'https:'].includes(protocolOf(address) ?? '')

export const mayOpen = (address: string) =>
  isOwn(address) || isWebPage(address) || ['mailto:', 'tel:'].includes(protocolOf(address) ?? '')

/** Written here, around whatever the place is called, and so opened beside the list above. */
export const createMapAddress = (place: string) => `geo:0,0?q=${encodeURIComponent(place)}`
