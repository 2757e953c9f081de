import type { Question } from '@/core/hooks'
import { lossOf, useAnswer } from '@/data/graphql'
import { GetFeatureAvailabilitiesDocument } from '@/data/graphql/generated/operations/GetFeatureAvailabilities'
import { hasFeature } from '@/data/rights'

import { findFeature, toFeatureQuestion } from './features'
import type { FeatureId } from './ids'

/** The flags that decided before companies were moved to packages. */
const flagsOfBefore: { [Id in FeatureId]?: string } = {
  time_tracking_management: 'time_tracking',
  time_tracking_multi_policies: 'time_tracking_multiple_policies',
  time_tracking_automatic_breaks: 'attendance_automatic_breaks',
  time_tracking_overtime_requests: 'time_tracking_overtime_approval',
  time_tracking_ranges_and_tolerances: 'time_tracking_tolerance',
  time_tracking_autofill_timesheet: 'time_tracking_autofill_timesheet',
  time_tracking_face_recognition: 'face_recognition',
  time_tracking_edit_timesheet_authorization: 'time_tracking_edit_timesheet_authorization',
}

/** Whether the company has a feature of time tracking, and whether that could be asked at all. */
export function useTimeTrackingFeature(id: FeatureId): Question & { isAvailable: boolean } {
  const isPackaged = hasFeature('dev_packaging_paywalls')
  const { data, ...question } = useAnswer(GetFeatureAvailabilitiesDocument, {
    variables: toFeatureQuestion(id),
    skip: !isPackaged,
  })
  const flag = flagsOfBefore[id]
  const isAvailable = isPackaged
    ? Boolean(findFeature(data, id)?.available)
    : flag !== undefined && hasFeature(flag)
  return { isAvailable, ...lossOf(question) }
}

/** The same in one word: it has not while that is still being asked. */
export const useTimeTrackingFeatureAvailability = (id: FeatureId): boolean =>
  useTimeTrackingFeature(id).isAvailable
