import { getDevice, note } from '../device/browserDevice'
import type { MailComposer } from './types'

export const mailComposer = {
  isAvailable: async () => getDevice().canSendMail,
  async compose(mail) {
    note({ did: 'mail', ...mail })
    return true
  },
} satisfies MailComposer
