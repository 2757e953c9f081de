import type { MailComposer } from './types'

const load = () => import('expo-mail-composer')

export const mailComposer: MailComposer = {
  isAvailable: async () => (await load()).isAvailableAsync(),
  async compose(mail) {
    await (await load()).composeAsync(mail)
    return false // Android's mail apps don't tell, and the library says "sent" to everybody who comes back
  },
}
