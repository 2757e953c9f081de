/*
 * Offers a function that takes a shift, picks one finding about its day, has the platform mark it
 * as resolved, logs that and then fetches the findings anew. A call resolves one finding at most.
 * If the mutation rejects, neither the log nor the new fetch happens, and the caller gets the
 * rejection.
 */
import { useApolloClient } from '@apollo/client/react'

import { log, logEvents } from '@/core/analytics'
import { TimeInsightsEntitiesInconsistencyStateEnum } from '@/data/graphql/generated/enums/TimeInsightsEntitiesInconsistencyStateEnum'
import { InconsistenciesDocument } from '@/data/graphql/generated/operations/Inconsistencies'
import { UpdateTimeinsightsInconsistencyDocument } from '@/data/graphql/generated/operations/UpdateTimeinsightsInconsistency'
import type { ShiftModel } from '@/data/stores/attendance'

import { isClockInInconsistencies } from '../inconsistencies'
import type { ShiftViewData } from './useShiftViewData'

/** What each finding about missing time lacks: work, or a break. */
const isWorkMissing = new Map<string, boolean>([
  ['missing_clock_in', true],
  ['missing_clock_out', true],
  ['missing_break_time', false],
])

/** A day whose timesheet was put right is no longer pointed at. */
export function useUpdateShiftInconsistencies(inconsistencies: ShiftViewData['inconsistencies']) {
  const client = useApolloClient()

  return async (shift: ShiftModel) => {
    if (!isClockInInconsistencies(inconsistencies)) return
    const found = inconsistencies.inconsistencyTypes
    const missingTime = found.find(({ inconsistencyType }) => isWorkMissing.has(inconsistencyType))
    // Missing work needs a workable shift, and a missing break one that is not. For
    // 'missing_clock_out' a break gives true !== false, so the finding stays open.
    if (missingTime && isWorkMissing.get(missingTime.inconsistencyType) !== shift.workable) return
    // Without a finding about missing time the first one is taken, whatever its type; an empty
    // list ends the call below.
    const resolved = missingTime ?? found[0]
    if (!resolved) return

    await client.mutate({
      mutation: UpdateTimeinsightsInconsistencyDocument,
      variables: { id: resolved.id, state: TimeInsightsEntitiesInconsistencyStateEnum.RESOLVED },
    })
    // Not awaited, so logging doesn't hold up the refresh. The type is undefined for findings
    // outside the map.
    void log(logEvents.timeTracking.resolveInconsistency, {
      inconsistency_type: missingTime?.inconsistencyType,
    })
    // The month below the form points at its days, too.
    await client.refetchQueries({ include: [InconsistenciesDocument] })
  }
}
