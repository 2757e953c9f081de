/*
 * Asks for the inconsistencies of some employees in a period and groups them into a map for
 * lookup. The answer's nodes pass through one of two grouping functions, chosen by the caller,
 * which fill a map made anew for each grouping. Callers get that map along with the ungrouped list
 * and the state of the question.
 */
import { useMemo } from 'react'

import { lossOf, useAnswer } from '@/data/graphql'
import type { TimeInsightsEntitiesInconsistencyStateEnum } from '@/data/graphql/generated/enums/TimeInsightsEntitiesInconsistencyStateEnum'
import { InconsistenciesDocument } from '@/data/graphql/generated/operations/Inconsistencies'

import {
  groupInconsistenciesByDate,
  groupInconsistenciesByEmployeeId,
  type Inconsistency,
  type InconsistencyMap,
} from './grouping'

interface Query {
  employeeIds: number[] | null | undefined
  /** "yyyy-MM-dd" */
  startOn: string
  endOn: string
  state: TimeInsightsEntitiesInconsistencyStateEnum
  groupingType?: 'date' | 'employeeId'
}

/**
 * One shared array, since a new one on each render would make the memo below build its map again.
 */
const none: readonly Inconsistency[] = []

/** What the platform finds wrong with timesheets. A correction may have settled it, so each look asks anew. */
export function useShiftInconsistencies({ employeeIds, groupingType = 'date', ...period }: Query) {
  // Null or undefined ids hold the question back, while an empty list still asks. The grouping
  // isn't among the variables, so it doesn't change what is asked.
  const { data, loading, ...question } = useAnswer(InconsistenciesDocument, {
    variables: { ...period, employeeIds },
    skip: !employeeIds,
    fetchPolicy: 'network-only',
  })
  const found: readonly Inconsistency[] = data?.timeInsights?.inconsistenciesConnection.nodes ?? none

  const inconsistencies = useMemo(() => {
    const map: InconsistencyMap = new Map()
    for (const { id, date, employeeId, inconsistencyType, attendanceShiftId, metadata } of found) {
      // By date, the findings of several employees on one day share a record.
      if (groupingType === 'date')
        groupInconsistenciesByDate(id, map, date, inconsistencyType, attendanceShiftId, metadata)
      else groupInconsistenciesByEmployeeId(map, employeeId, inconsistencyType)
    }
    return map
  }, [found, groupingType])

  return { ...lossOf(question), loading, inconsistencies, data: found }
}
