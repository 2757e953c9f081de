import { type RouteProp, useRoute } from 'expo-router/react-navigation'

import type { EditRequestModel } from '../editRequests'
import type { PickerAnswers } from '../fields/pickerAnswers'

interface EditRequestParams extends PickerAnswers {
  editRequest: EditRequestModel
  /** The route that somebody came from. */
  from?: string
  /** The month in which the shift's project is looked up; all months when it comes from a list of requests. */
  periodMonth?: number
  periodYear?: number
}

interface Routes extends Record<string, object | undefined> {
  edit: EditRequestParams
}

export const useEditRequestParams = () => useRoute<RouteProp<Routes, 'edit'>>().params
