/** The kinds of documents that the platform knows. Some are written with hyphens. */
export const ALL_TYPES = {
  default: 'default',
  adherence: 'adherence',
  contract: 'contract',
  hiring: 'hiring',
  id_document: 'id-document',
  modelo_145: 'modelo-145',
  social_insurance: 'social_insurance',
  novation: 'novation',
  payment: 'payment',
  payslip: 'payslip',
  sick_leave: 'sick-leave',
  tax: 'tax',
  expenses_company: 'expenses_company',
  expenses_employee: 'expenses_employee',
} as const

/** A folder may hold one kind of documents, or be made by somebody. */
export const FOLDER_TYPES = {
  ...ALL_TYPES,
  custom: 'custom',
  custom_company: 'custom_company',
  readonly: 'readonly',
  readonly_employee: 'readonly_employee',
} as const

/** Whether a person has to fill the document in, on the platform's pages. */
export const DocumentStatus = { ToFill: 'to_fill', Filled: 'filled' } as const

/** The shelves that documents stand on. */
export type DocumentSpace = 'employee_my_documents' | 'company_public' | 'company_internal'
