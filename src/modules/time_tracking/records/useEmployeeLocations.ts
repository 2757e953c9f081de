import { DateTime } from 'luxon'
import { useMemo } from 'react'

import { joinQuestions } from '@/core/hooks'
import {
  shiftManagementModuleEnabled,
  useHasClockInLocationEnabled,
  useHasGeolocationEnabled,
} from '@/data/availability'
import {
  LocationModel,
  useCurrentEmployeeId,
  useCurrentEmployeeLocationId,
  useLocations,
} from '@/data/context'
import { lossOf, useAnswer } from '@/data/graphql'
import { ListEmployeesLocationsDocument } from '@/data/graphql/generated/operations/ListEmployeesLocations'
import { ListShiftManagementShiftsDocument } from '@/data/graphql/generated/operations/ListShiftManagementShifts'

interface Question {
  employeeIds: number[]
  /** Nothing is asked. */
  skip?: boolean
}

/** The workplaces that people are assigned to. */
export function useEmployeesLocations({ employeeIds, skip }: Question) {
  const { data, ...question } = useAnswer(ListEmployeesLocationsDocument, {
    variables: { employeeIds },
    skip,
  })
  const employeesLocations = data?.locations?.employeesLocations
  const locations = useMemo(
    () =>
      (employeesLocations ?? []).flatMap(({ location }) => (location ? [new LocationModel(location)] : [])),
    [employeesLocations],
  )
  return { ...question, employeesLocations: employeesLocations ?? [], locations }
}

/** The shifts that were planned for people, whatever they have worked since. */
export function useScheduledShifts({
  employeeIds,
  startAt,
  endAt,
  skip,
}: Question & { startAt: DateTime; endAt: DateTime }) {
  const variables = {
    employeeIds,
    startAt: startAt.toISO() ?? undefined,
    endAt: endAt.toISO() ?? undefined,
  }
  const { data, ...question } = useAnswer(ListShiftManagementShiftsDocument, { variables, skip })
  return { ...question, shifts: data?.shiftManagement?.shiftsConnection.nodes }
}

/** By character code, as every client of the platform sorts them: "Zeta" stands before "alpha". */
const byName = (one: LocationModel, other: LocationModel) =>
  one.name === other.name ? 0 : one.name < other.name ? -1 : 1

interface Day {
  scheduleStartAt?: DateTime
  scheduleEndAt?: DateTime
}

/**
 * The workplaces that the signed-in person may name on a day, today unless told otherwise: those where a shift was
 * planned for them, else those that they are assigned to.
 */
export function useEmployeeLocations({
  scheduleStartAt = DateTime.now().startOf('day'),
  scheduleEndAt = DateTime.now().endOf('day'),
}: Day = {}) {
  const employeeId = useCurrentEmployeeId()
  const employeeIds = employeeId ? [employeeId] : []
  const hasWorkLocation = useHasClockInLocationEnabled()
  const hasGeolocation = useHasGeolocationEnabled()

  const company = useLocations()
  const assigned = useEmployeesLocations({
    employeeIds,
    skip: !employeeId || (!hasWorkLocation && !hasGeolocation),
  })
  const planned = useScheduledShifts({
    employeeIds,
    startAt: scheduleStartAt,
    endAt: scheduleEndAt,
    skip: !employeeId || !shiftManagementModuleEnabled(),
  })
  const loading = company.loading || assigned.loading || planned.loading

  const question = joinQuestions([assigned, planned].map(lossOf))
  const isUnknown = loading || question.hasFailed // a part of them would read as all there are
  const locations = useMemo(() => {
    if (isUnknown) return []
    const plannedIds = new Set(planned.shifts?.map(({ locationId }) => locationId))
    const scheduled = company.locations.filter(({ id }) => plannedIds.has(id))
    return [...(scheduled.length > 0 ? scheduled : assigned.locations)].sort(byName)
  }, [isUnknown, company.locations, assigned.locations, planned.shifts])

  const ownLocationId = useCurrentEmployeeLocationId()
  return {
    ...question,
    /** Nobody knows which there are, also while that is asked again. */
    isUnknown,
    locations,
    /** The same: a workplace without coordinates can be worked at too. */
    locationsWithCoords: locations,
    loading,
    companyLocations: company.locations,
    defaultLocation: company.locations.find(({ id }) => id === ownLocationId),
  }
}
