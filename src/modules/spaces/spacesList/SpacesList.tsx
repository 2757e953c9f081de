/*
 * Turns the shared filter into a query for spaces and lists those that still have room. The filter
 * chips sit on top of the list, so a change made there alters the variables of the query. The day
 * is handed on to the rows, so a booking starts from the date that was searched.
 */
import { useMemo } from 'react'

import { dateToBackendString } from '@/core/dates'
import { useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { LongList } from '@/orlim/organisms/LongList'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useSpacesFilter } from '../records/SpacesFilterProvider'
import { toKnownType } from '../records/spaceTypes'
import { FilterHeader } from './FilterHeader'
import { sortFreeSpaces, useGetWorkSpaceWithBookings } from './useGetWorkSpaceWithBookings'
import { WorkSpaceRow } from './WorkSpaceRow'

/** Where there is room, by the search that the chips tell of. */
export default function SpacesList() {
  const { t } = useTranslation()
  const { location, date, type, start, end } = useSpacesFilter().filterVariables
  const day = dateToBackendString(date)
  // Location 12 is sent as [12], none as an empty list. An empty type adds no key at all, and one
  // that the app does not know is searched for as "other".
  const { workSpaces, loadingWorkSpaces, hasFailed, refresh } = useGetWorkSpaceWithBookings({
    date: day,
    startTime: start,
    endTime: end,
    locationIds: location.id === undefined ? [] : [location.id],
    ...(type.id && { type: toKnownType(type.id) }),
  })
  // Who comes back from a space that was taken meanwhile finds it gone here too.
  useOnReturn(() => {
    // While an answer is still on its way, a return to the screen does not ask again.
    if (!loadingWorkSpaces) void refresh()
  })
  // The list needs an `id` on its items. Sorting also drops full spaces, and the memo keeps the
  // rows the same until the answer changes.
  const rows = useMemo(
    () => sortFreeSpaces(workSpaces).map(workSpace => ({ id: workSpace.workSpaceId, workSpace })),
    [workSpaces],
  )

  return (
    <ScreenProvider title={t('screens.spaces.spacesList.title')}>
      <Screen withScroll={false} loading={loadingWorkSpaces}>
        <LongList
          areCards
          items={rows}
          renderItem={({ item }) => <WorkSpaceRow workSpace={item.workSpace} date={day} />}
          top={<FilterHeader />}
          hasFailed={hasFailed}
          onRetry={refresh}
        />
      </Screen>
    </ScreenProvider>
  )
}
