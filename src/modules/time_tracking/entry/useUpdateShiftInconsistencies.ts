/*
 * Marks the findings of a day as resolved once its saved entries no longer show them. The returned
 * function is called after a save: it reloads the day, judges each finding by the fresh entries,
 * resolves the settled ones in turn and has the list of findings loaded again.
 */
import { useApolloClient } from '@apollo/client/react'

import { log, logEvents } from '@/core/analytics'
import { TimeInsightsEntitiesInconsistencyStateEnum } from '@/data/graphql/generated/enums/TimeInsightsEntitiesInconsistencyStateEnum'
import { InconsistenciesDocument } from '@/data/graphql/generated/operations/Inconsistencies'
import { UpdateTimeinsightsInconsistencyDocument } from '@/data/graphql/generated/operations/UpdateTimeinsightsInconsistency'
import { currentSession, requireSession } from '@/data/http'

import { isSettled } from './isSettled'
import type { ShiftViewData } from './useShiftViewData'

/** A day whose timesheet was put right is no longer pointed at; any other still is, whatever was saved. */
export function useUpdateShiftInconsistencies({ findings, dayShifts, refetchDay, shift }: ShiftViewData) {
  const client = useApolloClient()

  return async (isEndGiven: boolean) => {
    if (findings.length === 0) return
    const session = currentSession()
    // isSettled reads dayShifts, which this fills. If it fails, the function ends here and nothing
    // is judged by old entries.
    await refetchDay()
    requireSession(session)
    // Changing only a note leaves this undefined, so an end that the platform wrote still counts
    // as missing.
    const endedShiftId = isEndGiven ? shift.id : undefined
    const settled = findings.filter(finding => isSettled(finding, dayShifts.models, endedShiftId))
    for (const { id, inconsistencyType } of settled) {
      await client.mutate({
        mutation: UpdateTimeinsightsInconsistencyDocument,
        variables: { id, state: TimeInsightsEntitiesInconsistencyStateEnum.RESOLVED },
      })
      log(logEvents.timeTracking.resolveInconsistency, { inconsistency_type: inconsistencyType })
    }
    // The month below the form points at its days, too.
    await client.refetchQueries({ include: [InconsistenciesDocument] })
  }
}
