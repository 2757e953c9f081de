/*
 * Turns the answer to one query into a card per shift in the TodayCarousel group. The outer widget
 * asks by date, takes the shifts out of the calendar's events and pairs each with a copy of the
 * card descriptor. That descriptor then gives the card its sorting value, its component and the
 * tab that a press opens.
 */
import { DateTime } from 'luxon'

import { timeToStringWithTimezone } from '@/core/dates'
import { i18n, useTranslation } from '@/core/i18n'
import { safeTabNavigation } from '@/core/navigation'
import { shiftManagementModuleEnabled } from '@/data/availability'
import { getEmployeeTimezone } from '@/data/context'
import type { TodayShiftFragment } from '@/data/graphql/generated/fragments/TodayShift'
import { TodayShiftsDocument, type TodayShiftsQuery } from '@/data/graphql/generated/operations/TodayShifts'
import {
  type DataWidgetDescriptor,
  SliderWidgetComponent,
  type SuperWidgetDescriptor,
  type WidgetProps,
} from '@/modules/widgets'

/** Work happens by the clock of the workplace. */
const toTime = (moment: string) =>
  timeToStringWithTimezone(DateTime.fromISO(moment), i18n.language, getEmployeeTimezone())

/**
 * The title falls back from the shift's name to its default title and then to a translated one,
 * and `||` passes over empty strings too. A shift with only one of its two times shows none.
 */
function TodayShiftComponent({ data: shift }: WidgetProps<TodayShiftFragment>) {
  const { t } = useTranslation()
  if (!shift) return null
  const { startAt, endAt } = shift
  return (
    <SliderWidgetComponent
      top={{ icon: 'shift-management', color: shift.color ? `#${shift.color}` : 'grey700' }}
      title={shift.name || shift.defaultShiftTitle || t('common.default_shift_name')}
      subtitle={startAt && endAt ? `${toTime(startAt)} - ${toTime(endAt)}` : undefined}
    />
  )
}

const todayShift: DataWidgetDescriptor = {
  name: 'TodayShift',
  categories: ['home'],
  weight: 'high',
  larger: true,
  afterFetch: ({ startAt }: TodayShiftFragment) => ({
    isEmpty: false,
    sortingValue: startAt ? DateTime.fromISO(startAt).toMillis() : undefined,
  }),
  component: TodayShiftComponent,
  onPress: () => safeTabNavigation('shifts'),
}

/** A card for each of the person's own shifts. */
export const todayShifts: SuperWidgetDescriptor = {
  name: 'TodayShifts',
  group: 'TodayCarousel',
  categories: ['home'],
  weight: 'high',
  shouldShow: shiftManagementModuleEnabled,
  query: TodayShiftsDocument,
  // A function, so that the day is worked out at each call and doesn't stay the one on which the
  // module was loaded.
  queryVariables: () => ({ date: DateTime.now().startOf('day').toISO() }),
  dataWidget: todayShift,
  // An event without shift management adds nothing, as flatMap drops the empty list. Without a
  // calendar there are no cards.
  afterFetch: ({ calendar }: TodayShiftsQuery) => ({
    widgets: (calendar?.calendarEventsConnection.nodes ?? [])
      .flatMap(({ shiftManagement }) => shiftManagement ?? [])
      .map(shift => ({ ...todayShift, data: shift })),
  }),
}
