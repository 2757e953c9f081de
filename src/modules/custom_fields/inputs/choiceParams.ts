import type { CustomFieldValue } from '../records/values'

/** What a form with choices and the picker for them tell each other. They stay with the form after a choice. */
export interface ChoiceParams {
  /** The options, as JSON. */
  customFieldChoiceOptions?: string
  customFieldChoiceFieldId?: number
  customFieldChoiceName?: string
  customFieldChoiceSelection?: CustomFieldValue
}
