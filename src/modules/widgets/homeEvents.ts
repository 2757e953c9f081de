/*
 * Sends the home screen's events to analytics, under names that callers pick by key.
 */
import { log } from '@/core/analytics'

const eventNames = {
  goToHome: 'Go to Home',
  leaveHome: 'Leave Home',
  pressWidget: 'Press widget',
  performWidgetAction: 'Perform widget action',
} as const

export function logEvent(key: keyof typeof eventNames, properties?: Record<string, unknown>): void {
  log(eventNames[key], properties)
}
