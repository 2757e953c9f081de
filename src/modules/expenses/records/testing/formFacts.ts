import type { CustomizationField } from '../form/customization'
import type { FormFacts } from '../workingCopy'

/** A field that people may fill in, and may leave empty. */
export const openField = (
  identifier: string,
  more: Partial<CustomizationField> = {},
): CustomizationField => ({
  id: 1,
  resourceType: 'Expense',
  identifier,
  fieldType: 'text',
  options: '[]',
  enabled: true,
  mandatory: false,
  editableEnabled: true,
  editableMandatory: true,
  editableOptions: true,
  ...more,
})

/** What a form knows of a company that has set up these fields, and nothing else. */
export const factsWith = (...customizationFields: CustomizationField[]): FormFacts => ({
  customizationFields,
  signedDocumentsTerms: [],
  hasReportOnBehalfFeature: false,
  canUseSpendingPolicies: false,
  isEditAllowed: false,
  expensableProjects: [],
})
