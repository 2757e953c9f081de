import Constants from 'expo-constants'

const scheme = [Constants.expoConfig?.scheme].flat()[0] ?? 'quorvelle'

export const createAddress = (path: string) => `${scheme}://${path.replace(/^\/+/, '')}`

const protocolOf = (address: string) => /^\s*([a-z][a-z\d+.-]*:)/i.exec(address)?.[1]?.toLowerCase()

export const isOwn = (address: string) => protocolOf(address) === `${scheme}:`

export const isWebPage = (address: string) => ['http:', 'https:'].includes(protocolOf(address) ?? '')

export const mayOpen = (address: string) =>
  isOwn(address) || isWebPage(address) || ['mailto:', 'tel:'].includes(protocolOf(address) ?? '')
