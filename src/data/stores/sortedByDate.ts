import type { DateTime } from 'luxon'

/** The records in the order of a date. Those without one come last, and equal ones keep their order. */
export function sortedByDate<Record>(
  records: readonly Record[],
  dateOf: (record: Record) => DateTime,
): Record[] {
  const timeOf = (record: Record) => {
    const date = dateOf(record)
    return date.isValid ? date.toMillis() : Infinity
  }
  return [...records].sort((one, other) => timeOf(one) - timeOf(other) || 0) // both Infinity give NaN
}
