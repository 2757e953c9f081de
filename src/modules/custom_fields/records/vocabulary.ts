/** What a company can ask for beyond the platform's own fields. */
export const CustomFieldTypes = {
  Text: 'text',
  Date: 'date',
  LongText: 'long_text',
  Rating: 'rating',
  Checkbox: 'checkbox',
  SingleChoice: 'single_choice',
  MultipleChoice: 'multiple_choice',
  /** Kept in whole hundredths, held and shown in units. */
  Cents: 'cents',
  /** Kept as it is shown. */
  Money: 'money',
} as const
export type CustomFieldTypes = (typeof CustomFieldTypes)[keyof typeof CustomFieldTypes]

/** Who may edit a field of somebody. */
export const Permissions = {
  Owned: 'owned',
  Everybody: 'everybody',
  Reportees: 'reportees',
  TeamLeader: 'team_leader',
} as const
export type Permissions = (typeof Permissions)[keyof typeof Permissions]
export const {
  Owned: OWNED,
  Everybody: EVERYBODY,
  Reportees: REPORTEES,
  TeamLeader: TEAM_LEADER,
} = Permissions

/** Where a field is asked for. */
export const UsageGroups = {
  employeeQuestions: 'employees-questions',
  timeTrackingProjects: 'time-tracking-projects',
  documents: 'documents',
  expenses: 'expenses',
  contractVersions: 'contract-versions',
  employeeProfile: 'employee-profile',
} as const
export type UsageGroups = (typeof UsageGroups)[keyof typeof UsageGroups]

/** The records that fields are defined on and that values belong to, as the platform's paths name them. */
export const ModelRefs = {
  company: 'company',
  attendanceShift: 'attendance-shift',
  employee: 'employee',
  document: 'document',
  documentsFolder: 'documents-folder',
  contractVersions: 'Contracts::ContractVersion',
  legalEntity: 'legal_entity',
} as const
export type ModelRefs = (typeof ModelRefs)[keyof typeof ModelRefs]

export type InstanceId = number | string
