import type { EditRequestModel } from '../records/editRequests'
import type { PickerAnswers } from '../records/pickerAnswers'

export interface EditRequestParams extends PickerAnswers {
  editRequest: EditRequestModel
  /** The month in which the shift's project is looked up; all months when it comes from a list of requests. */
  periodMonth?: number
  periodYear?: number
  /** The day for which its entry counts; not known when it comes from a list of requests. */
  shiftsDay?: number
}
