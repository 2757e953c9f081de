interface ContractTask {
  /** Who is asked, and whose contract it is, by the names that they sign in with. */
  assignee: string
  about: string
  name: string
  categories: readonly string[]
  due?: number
}

const WHOLE_CONTRACT = ['start_date', 'role', 'salary', 'contract_hours', 'contract_custom_fields'] as const

/** Contracts to be put right, for people who see more or less of them. */
export const CONTRACT_TASKS: readonly ContractTask[] = [
  {
    assignee: 'manager',
    about: 'settled',
    name: 'Check what Aitana’s contract says',
    categories: WHOLE_CONTRACT,
    due: 4,
  },
  {
    assignee: 'manager',
    about: 'abroad',
    name: 'Check what Friederike-Charlotte’s contract says',
    categories: ['role', 'salary', 'contract_custom_fields'],
  },
  // Leads the bakers, and is not told what they earn.
  {
    assignee: 'person12',
    about: 'person1',
    name: 'Check what Ai’s contract says',
    categories: WHOLE_CONTRACT,
  },
  { assignee: 'settled', about: 'settled', name: 'Read your contract', categories: WHOLE_CONTRACT },
  { assignee: 'contractless', about: 'contractless', name: 'Read your contract', categories: WHOLE_CONTRACT },
]
