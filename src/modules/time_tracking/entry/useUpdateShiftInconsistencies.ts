import { useApolloClient } from '@apollo/client/react'

import { log, logEvents } from '@/core/analytics'
import { TimeInsightsEntitiesInconsistencyStateEnum } from '@/data/graphql/generated/enums/TimeInsightsEntitiesInconsistencyStateEnum'
import { InconsistenciesDocument } from '@/data/graphql/generated/operations/Inconsistencies'
import { UpdateTimeinsightsInconsistencyDocument } from '@/data/graphql/generated/operations/UpdateTimeinsightsInconsistency'
import type { ShiftModel } from '@/data/stores/attendance'

import { type ClockInInconsistencies, isClockInInconsistencies } from '../records/inconsistencies'
import type { ShiftViewData } from './useShiftViewData'

type Finding = ClockInInconsistencies['inconsistencyTypes'][number]

/** What each finding about missing time lacks: work, or a break. */
const isWorkMissing = new Map<string, boolean>([
  ['missing_clock_in', true],
  ['missing_clock_out', true],
  ['missing_break_time', false],
])

/** What a saved entry puts right: the missing time, when it is of that kind; else whatever was found first. */
export function findSettled(findings: readonly Finding[], isWork: boolean): Finding | undefined {
  const missingTime = findings.find(({ inconsistencyType }) => isWorkMissing.has(inconsistencyType))
  if (!missingTime) return findings[0]
  return isWorkMissing.get(missingTime.inconsistencyType) === isWork ? missingTime : undefined
}

/** A day whose timesheet was put right is no longer pointed at. */
export function useUpdateShiftInconsistencies(inconsistencies: ShiftViewData['inconsistencies']) {
  const client = useApolloClient()

  return async (shift: ShiftModel) => {
    if (!isClockInInconsistencies(inconsistencies)) return
    const settled = findSettled(inconsistencies.inconsistencyTypes, Boolean(shift.workable))
    if (!settled) return

    const { id, inconsistencyType } = settled
    await client.mutate({
      mutation: UpdateTimeinsightsInconsistencyDocument,
      variables: { id, state: TimeInsightsEntitiesInconsistencyStateEnum.RESOLVED },
    })
    void log(logEvents.timeTracking.resolveInconsistency, {
      inconsistency_type: isWorkMissing.has(inconsistencyType) ? inconsistencyType : undefined,
    })
    // The month below the form points at its days, too.
    await client.refetchQueries({ include: [InconsistenciesDocument] })
  }
}
