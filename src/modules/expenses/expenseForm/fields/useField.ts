import { fieldEnabled, formatLabel, type Identifier, Resources } from '../../records/form/customization'
import { useExpenseForm } from '../formContext'

/** What company and platform say about a field of an expense. For observers. */
export function useField(identifier: Identifier) {
  const { workingCopy, customizationFields, errorMessages } = useExpenseForm()
  return {
    isEnabled: fieldEnabled(customizationFields, Resources.expense, identifier),
    isEditable: workingCopy.canEditExpensableField(identifier),
    errorText: errorMessages[identifier],
    toLabel: (text: string) => formatLabel(identifier, text, customizationFields, Resources.expense),
  }
}
