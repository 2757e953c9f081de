/*
 * Reads one's shifts from the cached year and derives two things from them: the shifts of a day
 * and the coloured dots of the calendar. Both place a shift by its start on the workplace's clock.
 * The hooks fetch nothing themselves.
 */
import type { DateTime } from 'luxon'
import { useMemo } from 'react'

import { CalendarValueObjectsEventTypeEnum } from '@/data/graphql/generated/enums/CalendarValueObjectsEventTypeEnum'
import type { ShiftCardDataFragment } from '@/data/graphql/generated/fragments/ShiftCardData'
import { baseColors } from '@/orlim/foundations/baseTheme'
import type { DayDots } from '@/orlim/templates/screen/types'

import { getYearsInSight, useCalendar } from './answers'
import { atWorkplace } from './events'

/**
 * An empty colour counts as none, just like null.
 */
export const getShiftColor = ({ color }: Pick<ShiftCardDataFragment, 'color'>) =>
  color ? `#${color}` : baseColors.grey400

/** One's own shifts: those of the date's year, and those that begin on that day. */
export function useShifts(date: DateTime) {
  const events = useCalendar(date).data?.calendar?.shifts
  const shiftsForYear = useMemo(
    () =>
      (events ?? [])
        .flatMap(({ shiftManagement }) => shiftManagement ?? [])
        .map(shift => ({
          id: shift.id,
          type: CalendarValueObjectsEventTypeEnum.SHIFTMANAGEMENT,
          startsAt: atWorkplace(shift.startAt),
          color: getShiftColor(shift),
        })),
    [events],
  )
  const isoDate = date.toISODate()
  const shifts = useMemo(
    () => shiftsForYear.filter(({ startsAt }) => startsAt.toISODate() === isoDate),
    [shiftsForYear, isoDate],
  )
  return { shiftsForYear, shifts }
}

/** A dot for each colour of a day's shifts, in the order of the last shift that has it. */
export function useCalendarDots(month: DateTime): { calendarDots: readonly DayDots[] } {
  // Hooks must run in the same number on every render, so `useShifts` is called twice even for a
  // single year. `nextYear` is then the very same object as `year`, and the comparison below keeps
  // its shifts from being walked twice.
  const [year, nextYear = year] = getYearsInSight(month)
  const isOneYear = nextYear === year
  const { shiftsForYear } = useShifts(year)
  const { shiftsForYear: shiftsForNextYear } = useShifts(nextYear)
  const calendarDots = useMemo(() => {
    const days = new Map<string | null, { date: DateTime; dots: string[] }>()
    for (const { startsAt, color } of isOneYear ? shiftsForYear : [...shiftsForYear, ...shiftsForNextYear]) {
      const day = startsAt.toISODate()
      const { date, dots } = days.get(day) ?? { date: startsAt, dots: [] }
      // Taking the colour out before appending it keeps it unique and moves it to the end: red,
      // green, red becomes green, red.
      days.set(day, { date, dots: [...dots.filter(dot => dot !== color), color] })
    }
    return [...days.values()]
  }, [shiftsForYear, shiftsForNextYear, isOneYear])
  return { calendarDots }
}
