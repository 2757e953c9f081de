/*
 * Gathers what the screen of bookings needs. The current access is refreshed first, and the
 * bookings are asked for only once it is known; spaces and booking rights don't wait for it. The
 * bookings are then grouped into days for the view named in the route's parameters. The states of
 * the three questions are merged into one set of flags and one `retry`.
 */
import { useMemo, useState } from 'react'

import { useAsyncData, useDay, useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams, useSetParams } from '@/core/navigation'
import { accessStore } from '@/data/stores/people'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { useBookingRights, useGetBookings, useGetWorkSpaces } from '../records/bookingQueries'
import { BookingView } from '../records/bookingView'
import { groupBookings } from './groupBookings'

/** Whose bookings to ask for: the platform may have given the person another access since the app was started. */
function useRefreshedAccessId() {
  const { t } = useTranslation()
  const showToast = useToast()
  const [accessId, setAccessId] = useState<number>()
  const { loading } = useAsyncData(async isLatest => {
    // A failure becomes undefined instead of an exception, so the code below still runs with what
    // the store holds.
    const refreshed = await accessStore()
      .fetchCurrent()
      .catch(() => undefined)
    // Stops an outdated run from showing a toast or setting an access.
    if (!isLatest()) return
    // Read from the store even after a failed refresh: an access known from before is still used,
    // though the error is shown.
    const current = accessStore().find({ current: true })
    if (!refreshed || !current) showToast(t('common.error'), 'error')
    setAccessId(current?.id)
  }, [])
  return { accessId, loading }
}

export function useData() {
  const { bookingView } = useScreenParams(ROUTES.myBookings) ?? {}
  const setParams = useSetParams(ROUTES.myBookings)
  const today = useDay()
  const { accessId, loading: isHeldBack } = useRefreshedAccessId()
  // Holds the question back both during the refresh and after one that ended without an access.
  const skip = isHeldBack || accessId === undefined
  const bookingList = useGetBookings({ accessIds: accessId === undefined ? [] : [accessId], skip })
  const spaceList = useGetWorkSpaces()
  const rights = useBookingRights()

  const { bookings } = bookingList
  const days = useMemo(
    () => groupBookings(bookings ?? [], bookingView, today),
    [bookings, bookingView, today],
  )

  /** Whether somebody may book, or what, could not be had. */
  const isIncomplete = spaceList.hasFailed || rights.hasFailed
  // Repeats only what failed or is outdated, so that returning to the screen doesn't load
  // everything again.
  const retry = () => {
    const questions = [bookingList, spaceList, rights]
    for (const { hasFailed, isOutdated, ...question } of questions) {
      if (hasFailed || isOutdated) void question.retry()
    }
  }
  useOnReturn(retry)

  // Failed bookings fail the whole screen. Failed spaces or rights do so only when there are no
  // days to show; otherwise they merely count as incomplete, and failed spaces also take away
  // `canBook`.
  return {
    isFetching: isHeldBack || bookingList.loading || spaceList.loading,
    hasFailed: bookingList.hasFailed || (isIncomplete && days.length === 0),
    isIncomplete,
    retry,
    days,
    bookingView,
    canBook: rights.canBook && !spaceList.hasFailed,
    workSpaces: spaceList.workSpaces,
    activeFilters: bookingView ? [bookingView] : [],
    // Takes the first value of the list. An empty list, or a value that is no known view, gives
    // undefined: the parameter is cleared, no booking matches, and `days` becomes empty.
    handleChangeActiveFilters: ([view]: string[]) =>
      setParams({ bookingView: Object.values(BookingView).find(known => known === view) }),
  }
}
