import type { MailComposer } from './types'

const load = () => import('expo-mail-composer')

export const mailComposer: MailComposer = {
  isAvailable: async () => (await load()).isAvailableAsync(),
  async compose(mail) {
    const { composeAsync, MailComposerStatus } = await load()
    return (await composeAsync(mail)).status === MailComposerStatus.SENT
  },
}
