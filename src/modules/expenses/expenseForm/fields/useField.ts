/*
 * Joins what the form context holds about one field with the customization of the resource that
 * the open expense has, so callers get their state from one call.
 */
import { fieldEnabled, formatLabel, resourceOf, type Identifier } from '../../records/form/customization'
import { useExpenseForm } from '../formContext'

/** What company and platform say about a field of an expense. For observers. */
export function useField(identifier: Identifier) {
  const { workingCopy, customizationFields, errorMessages, isAutofilled } = useExpenseForm()
  const resource = resourceOf(workingCopy.expensable)
  return {
    isEnabled: fieldEnabled(customizationFields, resource, identifier),
    isEditable: workingCopy.canEditExpensableField(identifier),
    errorText: errorMessages[identifier],
    isAutofilled: isAutofilled(identifier),
    // Already bound to this field and resource; callers pass only their translated text.
    toLabel: (text: string) => formatLabel(identifier, text, customizationFields, resource),
  }
}
