import { appState } from '../appState'
import { linking } from '../linking'
import { createAddress } from '../linking/ownScheme'
import { nativeDevice } from '../nativeDevice'
import type { AuthSession, AuthSessionResult, SignInPage } from './types'

export type { SignInPage } from './types'

const redirectAddress = createAddress('')

/** The page sends the person back, or they come back by themselves: the link is told before the app is in front. */
function watchReturn() {
  const listeners: (() => void)[] = []
  const result = new Promise<AuthSessionResult>(resolve => {
    listeners.push(
      linking.onAddress(url => url.startsWith(redirectAddress) && resolve({ type: 'success', url })),
      appState.onChange(state => state === 'active' && resolve({ type: 'dismiss' })),
    )
  })
  return { result, stop: () => listeners.forEach(stop => stop()) }
}

/** Expo's library has private pages on iOS only. */
async function openPrivately(address: string) {
  const { result, stop } = watchReturn()
  try {
    await nativeDevice?.openPrivateTab(address)
    return await result
  } finally {
    stop()
  }
}

const page: SignInPage = {
  async open(address, { isEphemeral }) {
    if (isEphemeral) return openPrivately(address)
    const { openAuthSessionAsync } = await import('expo-web-browser')
    return openAuthSessionAsync(address, redirectAddress, { createTask: false })
  },
}

export const authSession: AuthSession = { redirectAddress, withPage: run => run(page) }
