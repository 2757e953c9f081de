/*
 * Notes the mail with the browser's device instead of sending it, and answers "sent".
 */
import { getDevice, note } from '../device/browserDevice'
import type { MailComposer } from './types'

export const mailComposer: MailComposer = {
  isAvailable: async () => getDevice().canSendMail,
  async compose(mail) {
    note({ did: 'mail', ...mail })
    return true
  },
}
