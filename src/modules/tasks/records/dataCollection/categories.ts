/** What a task can ask to be told about an employee, as the platform names it. */
export const DataCollectionCategory = {
  GeneralInformation: 'general_information',
  Address: 'address',
  FiscalResidence: 'fiscal_residence',
  BankInformation: 'bank_information',
  EmergencyContact: 'emergency_contact',
  IdentificationNumber: 'identification_number',
  EmployeeQuestions: 'employee_questions_cf',
  PersonalSituation: 'personal_situation',
  // Of the contract
  StartDate: 'start_date',
  Role: 'role',
  Salary: 'salary',
  ContractHours: 'contract_hours',
  ContractCustomields: 'contract_custom_fields',
  /** Never asked for: all categories of the contract are one form, which reports and is saved under this name. */
  ContractData: 'contract_data',
} as const
export type DataCollectionCategory = (typeof DataCollectionCategory)[keyof typeof DataCollectionCategory]

/** Those that have a form of their own, in the order in which they are saved. */
export const FORM_CATEGORIES = [
  DataCollectionCategory.GeneralInformation,
  DataCollectionCategory.Address,
  DataCollectionCategory.FiscalResidence,
  DataCollectionCategory.EmergencyContact,
  DataCollectionCategory.BankInformation,
  DataCollectionCategory.IdentificationNumber,
  DataCollectionCategory.EmployeeQuestions,
  DataCollectionCategory.ContractData,
  DataCollectionCategory.PersonalSituation,
] as const
export type FormCategory = (typeof FORM_CATEGORIES)[number]
