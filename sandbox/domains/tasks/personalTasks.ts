interface PersonalTask {
  /** Who is asked, and whose data it is, by the names that they sign in with. */
  assignee: string
  about: string
  name: string
  content?: string
  due?: number
  categories: readonly string[]
  /** Where in the list a folder for uploads is named; only the first place counts. */
  folderAt?: number
  /** The platform tells what is asked in words that no app reads. */
  isUnreadable?: boolean
}

const ALL = [
  'general_information',
  'address',
  'emergency_contact',
  'identification_number',
  'bank_information',
  'fiscal_residence',
  'personal_situation',
  'employee_questions_cf',
] as const

/** Personal data to be told or put right: one's own, or those of somebody else. */
export const PERSONAL_TASKS: readonly PersonalTask[] = [
  {
    assignee: 'settled',
    about: 'settled',
    name: 'Check what we know about you',
    content: '<p>We ask everybody once a year. It takes <strong>five minutes</strong>.</p>',
    categories: ALL,
    folderAt: 0,
    due: 6,
  },
  {
    assignee: 'settled',
    about: 'settled',
    name: 'Tell us where your salary goes',
    categories: ['address', 'bank_information', 'salary'],
    folderAt: 1,
  },
  { assignee: 'settled', about: 'settled', name: 'Tell us more', categories: [], isUnreadable: true },
  { assignee: 'fixed', about: 'fixed', name: 'Read what we know about you', categories: ALL },
  {
    assignee: 'abroad',
    about: 'abroad',
    name: 'Sag uns, wie wir dich erreichen und wohin dein Gehalt geht',
    categories: ALL,
    folderAt: 0,
  },
  {
    assignee: 'manager',
    about: 'abroad',
    name: 'Fill in what Friederike-Charlotte couldn’t',
    categories: ALL,
    folderAt: 0,
    due: 3,
  },
]
