/*
 * Turns a grouped inconsistency record into the titles and descriptions a callout shows. The shape
 * of the record decides the path: a day's gives a copy per entry with that entry's hours and
 * minutes, an employee's gives a copy per type counted above zero. Both paths end in the same
 * lookup of translations.
 */
import { t } from '@/core/i18n'

import {
  type InconsistencyRecord,
  type InconsistencyType,
  isClockInInconsistencies,
  isTTInconsistencies,
} from './grouping'

export interface InconsistencyCopy {
  type: InconsistencyType
  title: string
  description: string
}

/** In the order in which an employee's are told. */
const types = [
  'missing_clock_in',
  'missing_clock_out',
  'missing_break_time',
  'insufficient_break_duration',
] as const satisfies InconsistencyType[]

/**
 * Narrows the type as well, so that the translation keys built from it below are limited to the
 * four listed ones.
 */
const isKnown = (type: string): type is (typeof types)[number] => types.some(known => known === type)

export function getCopiesByType(type: InconsistencyType, workedHour = 0, duration = 0): InconsistencyCopy {
  // The platform may learn to find more than this app has words for.
  if (!isKnown(type)) return { type, title: '', description: '' }
  return {
    type,
    title: t(`screens.clock_in.inconsistencies.${type}.title`),
    description: t(`screens.clock_in.inconsistencies.${type}.description`, {
      worked_hour: workedHour,
      break_duration: duration,
    }),
  }
}

export function getInconsistenciesCalloutCopies(
  record: InconsistencyRecord | null | undefined,
): InconsistencyCopy[] {
  if (isClockInInconsistencies(record)) {
    return record.inconsistencyTypes.map(({ inconsistencyType, workedHour, duration }) =>
      getCopiesByType(inconsistencyType, workedHour, duration),
    )
  }
  if (isTTInconsistencies(record)) {
    // The list gives the order and the record only the counts: two missing clock-ins and one
    // missing clock-out make two copies, not three.
    return types.filter(type => record[type] > 0).map(type => getCopiesByType(type))
  }
  return []
}
