/*
 * Gathers what other modules import for custom fields: the provider with its hook, the form, and
 * the records with their helpers. These are plain re-exports, while the picker is loaded late.
 */
import { lateComponent } from '@/core/hooks'

export { CustomFieldsProvider, useCustomFields } from './CustomFieldsProvider'
export type { ChoiceParams } from './inputs/choiceParams'
export { canBeFilledIn, CustomFieldsForm } from './inputs/CustomFieldsForm'
export { buildValuesArray } from './records/buildValuesArray'
export {
  type ChoiceOption,
  type CustomFieldsFieldAttributes,
  CustomFieldsFieldModel,
  CustomFieldsResourceFieldCollection,
} from './records/definitions'
export { describeValue } from './records/describeValue'
export { isCustomFieldEditable } from './records/isCustomFieldEditable'
export { sendValue } from './records/sendValue'
export {
  type CustomFieldValue,
  CustomFieldValueCollection,
  CustomFieldValueModel,
  toKeptValue,
} from './records/values'
export { CustomFieldTypes, ModelRefs, UsageGroups } from './records/vocabulary'
/**
 * The import stands inside a function, so loading this index doesn't load the picker's screen.
 */
export const ChoicePicker = lateComponent(() => import('./inputs/ChoicePicker'))
