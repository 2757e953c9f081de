/*
 * Decides whether a colleague can be written to and, if so, renders a row with a button that opens
 * the chat. Check and button are separate components, so that the entry for a shown button is
 * logged only when ChatButton really mounts.
 */
import { useEffect } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { hasFeature } from '@/data/rights'
import type { EmployeeModel } from '@/data/stores/people'
import { Button } from '@/orlim/atoms/Button'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { buildSettings } from '@/platform/buildSettings'
import { linking } from '@/platform/linking'

import { getChatNumber } from './chatNumber'
import { Row } from './parts'

const { whatsappChatWithEmployeeShown: SHOWN, ...events } = logEvents.comms

/** Opens a chat with a colleague, where the company wants that and there is a number to write to. */
export function WhatsAppButton({ employee }: { employee: EmployeeModel }) {
  const service = buildSettings.CHAT_URL
  // An empty country falls back to the fiscal one as well, which ?? would not do.
  const number = getChatNumber({
    phoneNumber: employee.get('phone_number'),
    country: employee.get('country') || employee.get('fiscal_country'),
  })
  if (!service || !number || !hasFeature('employee_chat_on_whatsapp')) return null
  // The number is digits alone, such as 34600123456, so it can follow the slash without escaping.
  return <ChatButton address={`${service}/${number}`} />
}

function ChatButton({ address }: { address: string }) {
  const { t } = useTranslation()
  const showToast = useToast()
  useEffect(() => void log(SHOWN, { disabled: false }), [])

  const openChat = async () => {
    // The click is logged before the attempt, and its outcome afterwards as either opened or
    // error.
    log(events.whatsappChatWithEmployeeClicked)
    if (await linking.open(address)) return log(events.whatsappChatWithEmployeeOpened)
    log(events.whatsappChatWithEmployeeError, { cause: 'Nothing could open the chat' })
    showToast(t('common.error'), 'error')
  }
  return (
    <Row>
      <Button
        variant="ghost"
        size="400"
        title={t('common.chat_on_whatsapp.call_to_action')}
        onPress={() => void openChat()}
      />
    </Row>
  )
}
