import { createAddress } from '../linking/ownScheme'
import type { AuthSession } from './types'

const redirectAddress = createAddress('')

export const authSession: AuthSession = {
  redirectAddress,
  async open(address, { isEphemeral }) {
    const { openAuthSessionAsync } = await import('expo-web-browser')
    return openAuthSessionAsync(address, redirectAddress, {
      createTask: false,
      preferEphemeralSession: isEphemeral,
    })
  },
}
