/*
 * Joins definitions with stored values into new records, one for each definition and in their
 * order; a stored value whose field has no definition is dropped.
 */
import { employeeStore, type EmployeeModel } from '@/data/stores/people'

import type { CustomFieldsResourceFieldCollection } from './definitions'
import { isCustomFieldEditable } from './isCustomFieldEditable'
import { CustomFieldValueModel, getEmptyValue, toHeldValue } from './values'
import type { InstanceId, ModelRefs } from './vocabulary'

/** One record for a form to edit for every field there is, with what was filled in before. */
export function buildValuesArray(
  definitions: CustomFieldsResourceFieldCollection | undefined,
  storedValues: readonly CustomFieldValueModel[],
  valuesModelRef: ModelRefs,
  valuesInstanceId?: InstanceId,
  employee?: EmployeeModel | null,
): CustomFieldValueModel[] {
  // Without an employee, the rights are judged for the current one.
  const whose = employee ?? employeeStore().current
  return (definitions?.models ?? []).map(definition => {
    const { id, editable, required, label, field_id, field_type, installed, options, choice_options } =
      definition.toJS()
    const stored = storedValues.find(value => value.get('field_id') === field_id)
    // The order of keys matters: stored attributes, `id` among them, replace those of the
    // definition, and `editable` and `value` come last so that the stored ones don't win. A
    // `cents` value kept as 1250 is held as 12.5.
    const record = new CustomFieldValueModel({
      field_id,
      field_type,
      installed,
      options,
      choice_options,
      mandatory: required,
      name: label,
      resource_id: id,
      ...stored?.toJS(),
      editable: isCustomFieldEditable(editable, whose),
      value: stored ? toHeldValue(field_type, stored.get('value') ?? null) : getEmptyValue(field_type),
    })
    record.setModelRef(valuesModelRef)
    // Without an instance, `urlRoot` falls back to the collection's path, or to ''.
    if (valuesInstanceId) record.setInstanceId(valuesInstanceId)
    return record
  })
}
