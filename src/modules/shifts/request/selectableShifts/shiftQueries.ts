import { useQuery } from '@apollo/client/react'
import { DateTime } from 'luxon'

import { stringToDate } from '@/core/dates'
import { useAnswer } from '@/data/graphql'
import type { ShiftsColorsFragment } from '@/data/graphql/generated/fragments/ShiftsColors'
import {
  SelectableSwapShiftsDocument,
  type SelectableSwapShiftsQueryVariables,
} from '@/data/graphql/generated/operations/SelectableSwapShifts'
import { ShiftsColorsDocument } from '@/data/graphql/generated/operations/ShiftsColors'
import { colors } from '@/orlim/foundations/classicTheme'
import type { DayDots } from '@/orlim/templates/screen/types'

import { SelectableSwapShiftCollection } from './SelectableSwapShiftCollection'

const isAhead = ({ startAt }: { startAt: string | null }) => stringToDate(startAt, 'iso') > DateTime.now()

/**
 * The shifts of some days that can still be asked for: one that has begun can't, not even while it lasts. A day seen
 * before shows at once and is asked for again, or the request would go to whom a shift belonged to this morning.
 */
export function useSelectableSwapShifts(variables: SelectableSwapShiftsQueryVariables) {
  const { data, ...state } = useAnswer(SelectableSwapShiftsDocument, {
    variables,
    fetchPolicy: 'cache-and-network',
  })
  const shifts = data?.shiftManagement?.shifts ?? []
  return {
    selectableSwapShifts: SelectableSwapShiftCollection.buildFromGraphQL(shifts.filter(isAhead)),
    ...state,
  }
}

/** Each day's colours, in the order of its shifts and each of them once. */
export function toDayDots(shifts: readonly ShiftsColorsFragment[]): DayDots[] {
  const days = new Map<string, { date: DateTime; dots: Set<string> }>()
  for (const { color, localStartAt } of shifts.filter(isAhead)) {
    const date = stringToDate(localStartAt, 'iso').startOf('day')
    const day = days.get(date.toISODate() ?? '') ?? { date, dots: new Set() }
    day.dots.add(color ? `#${color}` : colors.grey400)
    days.set(date.toISODate() ?? '', day)
  }
  return [...days.values()].map(({ date, dots }) => ({ date, dots: [...dots] }))
}

/** Which days have shifts that can be asked for, as the dots below them. */
export function useShiftsColors(variables: SelectableSwapShiftsQueryVariables) {
  const { data, loading } = useQuery(ShiftsColorsDocument, { variables })
  return { shiftsColors: toDayDots(data?.shiftManagement?.shifts ?? []), loading }
}
