import { fieldEnabled, formatLabel, resourceOf, type Identifier } from '../../records/form/customization'
import { useExpenseForm } from '../formContext'

/** What company and platform say about a field of an expense. For observers. */
export function useField(identifier: Identifier) {
  const { workingCopy, customizationFields, errorMessages } = useExpenseForm()
  const resource = resourceOf(workingCopy.expensable)
  return {
    isEnabled: fieldEnabled(customizationFields, resource, identifier),
    isEditable: workingCopy.canEditExpensableField(identifier),
    errorText: errorMessages[identifier],
    toLabel: (text: string) => formatLabel(identifier, text, customizationFields, resource),
  }
}
