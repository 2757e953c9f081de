import { type RouteProp, useRoute } from 'expo-router/react-navigation'

import type { WorkLocationType } from '@/data/stores/attendance'

import type { DayBreakConfiguration } from '../breakConfigurations'
import type { Choice } from '../projectRecords'

/** The pickers hand their answers back as parameters of the form's route. */
export interface PickerAnswers {
  breakType?: DayBreakConfiguration
  workLocationType?: WorkLocationType
  /** A location's id, as text. */
  workplace?: string
  selectedProjectValue?: Choice
  selectedSubprojectValue?: Choice
}

interface Routes extends Record<string, object | undefined> {
  form: PickerAnswers
}

export const usePickerAnswers = () => useRoute<RouteProp<Routes, 'form'>>().params
