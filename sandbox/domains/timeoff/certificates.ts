import { daysFromToday } from '../../core/dates'
import type { Platform } from '../../core/platform'

/** Everything that may become of the request for an electronic certificate. */
const OUTCOMES: readonly { status: string; error_messages?: string[]; hasDays?: boolean }[] = [
  { status: 'requested' },
  { status: 'confirmed', hasDays: true },
  { status: 'not_requested' },
  { status: 'failed_request', error_messages: ['The insurance number is missing', 'Code 4102'] },
  { status: 'read_error', error_messages: ['The answer could not be read'] },
  { status: 'incorrect_insurance_company' },
  { status: 'certificate_not_present' },
  { status: 'unknown' },
]

/** The sick leaves of somebody who was ill for a day again and again, the last time yesterday. */
export const describeIllnesses = (platform: Platform) =>
  OUTCOMES.map(({ status, error_messages = [], hasDays = false }, index) => {
    const daysAgo = 1 + index * 2
    const date = hasDays ? daysFromToday(platform, -daysAgo) : null
    return {
      daysAgo,
      leave_confirmation_fields: {
        status,
        error_messages,
        updated_at: platform.now().toISOString(),
        confirmed_start_date: date,
        confirmed_end_date: date,
      },
    }
  })
