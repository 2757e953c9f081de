import { type RouteProp, useRoute } from 'expo-router/react-navigation'

import type { OvertimeRequestModel } from '@/data/stores/attendance'

interface Routes extends Record<string, object | undefined> {
  new: {
    employeeId: number
    /** Decimal hours: those of the day that nobody has approved yet. */
    hoursAmount?: number
    /** "yyyy-MM-dd" */
    date?: string
  }
  known: { overtimeRequest: OvertimeRequestModel }
}

export const useNewRequestParams = () => useRoute<RouteProp<Routes, 'new'>>().params

export const useOvertimeRequestParam = () => useRoute<RouteProp<Routes, 'known'>>().params.overtimeRequest
