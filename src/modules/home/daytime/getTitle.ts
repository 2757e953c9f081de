/*
 * Builds the header's greeting from the moment of the day and the best name at hand.
 */
import { t } from '@/core/i18n'
import { getCurrentAccess, getCurrentEmployee } from '@/data/context'

import { getMomentOfGreeting } from './getMomentOfDay'

/**
 * Night has no greeting of its own and borrows the evening's.
 */
const greetingKeys = {
  morning: 'common.greetings.morning',
  afternoon: 'common.greetings.afternoon',
  evening: 'common.greetings.evening',
  night: 'common.greetings.evening',
} as const

/** Greets the signed-in person by the time of the day. */
export async function getTitle(): Promise<string> {
  const momentOfDay = await getMomentOfGreeting()
  const { firstName, fullName } = getCurrentAccess() ?? {}
  // An empty name is passed over like a missing one.
  const name = getCurrentEmployee()?.preferredName || firstName || fullName
  return t(greetingKeys[momentOfDay], { name: name ?? '' })
}
