/*
 * Keeps the search for a space in a React context, in two versions: `pending`, which the filter
 * screens show and change, and `applied`, which the list searches by. The operations pass the
 * state before them to the functions of `spaceSearch`, which return the next one.
 * `useSpacesFilter` reads both versions and shapes them for the screens. Coming back to the app on
 * another day adjusts the searches as well.
 */
import { DateTime } from 'luxon'
import { createContext, type PropsWithChildren, useContext, useMemo, useRef, useState } from 'react'

import { useReturnToApp } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'

import {
  applySearch,
  changeSearch,
  getDefaultTimes,
  leavePassedDays,
  readLocationValue,
  startSearch,
  type SpaceSearch,
  type SpaceSearches,
} from './spaceSearch'

/** Read once, when somebody first comes to look for a space. */
const defaultTimes = getDefaultTimes()

/**
 * Both versions begin as the same object, so nothing is pending at first.
 */
const createSearches = (): SpaceSearches => {
  const search = { type: '', location: '', date: DateTime.now(), ...defaultTimes }
  return { pending: search, applied: search }
}

const doNothing = () => {}

/**
 * Stand in where no provider is above, and do nothing there. Their types are also the ones that
 * the provider's operations must fulfil.
 */
const actions = {
  onChangeType: doNothing as (type?: string) => void,
  onChangeLocation: doNothing as (location?: string | null) => void,
  onChangeFilterVariables: doNothing as (times: Partial<Pick<SpaceSearch, 'date' | 'start' | 'end'>>) => void,
  onStartSearch: doNothing as (type: string) => void,
}

const SpacesFilterContext = createContext({ ...createSearches(), ...actions })

/** One search for all screens of the tab. It lasts as long as the tab's stack. */
export function SpacesFilterProvider({ children }: PropsWithChildren) {
  // Passed as a function, so it runs for the first render only and takes the date of that moment.
  const [searches, setSearches] = useState(createSearches)
  // Created once and kept in state, so the functions stay the same between renders. They must
  // therefore update from `before`; a `searches` captured here would stay the first one for good.
  const [operations] = useState<typeof actions>(() => ({
    onChangeType: (type = '') => setSearches(before => changeSearch(before, { type })),
    onChangeLocation: location => setSearches(before => changeSearch(before, { location: location ?? '' })),
    // What is left out gets its default: a call with only a date also sets both times back to
    // `defaultTimes`.
    onChangeFilterVariables: ({
      date = DateTime.now(),
      start = defaultTimes.start,
      end = defaultTimes.end,
    }) => setSearches(before => applySearch(before, { date, start, end })),
    onStartSearch: type => setSearches(before => startSearch(before, type)),
  }))
  const lastSeen = useRef(DateTime.now())
  useReturnToApp(() => {
    // The older moment has to be saved before the ref is overwritten, since both the comparison
    // and `leavePassedDays` need it. Seen at 23:50 and back at 00:10, the day differs and the
    // searches are adjusted; from 10:00 to 15:00 of one day nothing happens.
    const before = lastSeen.current
    lastSeen.current = DateTime.now()
    if (!before.hasSame(lastSeen.current, 'day')) setSearches(open => leavePassedDays(open, before))
  })
  // Keeps the same object until the searches change, so rendering the provider again doesn't by
  // itself render its readers.
  const value = useMemo(() => ({ ...searches, ...operations }), [searches, operations])
  return <SpacesFilterContext value={value}>{children}</SpacesFilterContext>
}

/** The applied filter, which the list searches by, and what its screens have chosen since. */
export function useSpacesFilter() {
  const { t } = useTranslation()
  const { pending, applied, ...operations } = useContext(SpacesFilterContext)
  // A value that can't be read as a location gives no id, and the label for having none.
  const toLocation = (value: string) => {
    const { id, name } = readLocationValue(value) ?? {}
    return { id, label: name ?? t('screens.spaces.spacesFilters.form.location_none') }
  }
  // `filterVariables` comes from `applied`, the `current` fields from `pending`. These objects and
  // lists are new with each render, so they can't serve to tell whether something has changed.
  return {
    ...operations,
    filterVariables: {
      location: toLocation(applied.location),
      date: applied.date,
      type: { id: applied.type, label: applied.type },
      start: applied.start,
      end: applied.end,
    },
    currentTypeValue: pending.type ? [pending.type] : [],
    currentTypeLabel: pending.type,
    currentLocationValue: pending.location ? [pending.location] : [],
    currentLocationLabel: toLocation(pending.location).label,
    currentDate: pending.date,
    currentStart: pending.start,
    currentEnd: pending.end,
  }
}
