import { ROUTES, useScreenParams } from '@/core/navigation'

import type { WorkLocationType } from '@/data/stores/attendance'

import type { DayBreakConfiguration } from './breakConfigurations'
import type { Choice } from './projects'

/** The pickers hand their answers back as parameters of the form's route. */
export interface PickerAnswers {
  breakType?: DayBreakConfiguration
  workLocationType?: WorkLocationType
  /** A location's id, as text. */
  workplace?: string
  selectedProjectValue?: Choice
  selectedSubprojectValue?: Choice
}

/** All that the form was told: a picker gets what it needs from it. */
export const usePickerAnswers = () => useScreenParams(ROUTES.clockInShiftView, ROUTES.clockInEditRequestEdit)
