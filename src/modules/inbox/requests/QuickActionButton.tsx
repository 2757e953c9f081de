/*
 * A full-width button for a request's card that logs the request's type on each press and then
 * calls onClick, so the log entry precedes whatever onClick does.
 */
import { log, logEvents } from '@/core/analytics'
import { Button } from '@/orlim/atoms/Button'

import type { RequestCardProps } from './Request'

interface QuickActionButtonProps extends RequestCardProps {
  onClick: () => void
  /** Its label. */
  children: string
}

export const QuickActionButton = ({ request, onClick, children }: QuickActionButtonProps) => (
  <Button
    fullWidth
    variant="ghost"
    size="400"
    title={children}
    onPress={() => {
      log(logEvents.inbox.requests.quickActionExecuted, { request: request.type })
      onClick()
    }}
  />
)
