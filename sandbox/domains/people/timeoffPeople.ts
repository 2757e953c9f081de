/*
 * Lists people who each show one case of time off, as plain data. The loop in state.ts turns them
 * into personas of the bakery, adding job, team, place, hiring date and manager. A field that a
 * person leaves out falls back to the default there: may ask for time off, has a policy, has no
 * daily contract.
 */
import type { Employee } from './records'

interface TimeoffPerson extends Partial<
  Pick<Employee, 'timeoff_rights' | 'has_timeoff_policy' | 'has_daily_contract'>
> {
  /**
   * Becomes the start of the address and the name for looking the person up, so it must not occur
   * twice among all personas.
   */
  key: string
  about: string
  first_name: string
  last_name: string
  /** How many years ago they left. */
  leftYearsAgo?: number
}

/** Who shows what time off can look like, beside the two weeks of holidays that the others take. */
export const TIMEOFF_PEOPLE: readonly TimeoffPerson[] = [
  {
    key: 'leaves',
    about: 'Has time off in every group and unit, some of it without an end',
    first_name: 'Nerea',
    last_name: 'Duarte',
  },
  {
    key: 'policyless',
    about: 'Has no time-off policy, and so no allowance',
    first_name: 'Óscar',
    last_name: 'Galán',
    has_timeoff_policy: false,
  },
  {
    key: 'daily',
    about: 'Works by the day, and so has no hours to take off',
    first_name: 'Petra',
    last_name: 'Huerta',
    has_daily_contract: true,
  },
  {
    key: 'gone',
    about: 'Left the company last year, and looks at what was left of the holidays',
    first_name: 'Quique',
    last_name: 'Salas',
    leftYearsAgo: 1,
  },
  {
    key: 'reader',
    about: 'Sees the own time off, but may not ask for any; nothing was ever asked for',
    first_name: 'Rita',
    last_name: 'Luján',
    timeoff_rights: 'read',
  },
  {
    key: 'unseeing',
    about: 'May not see any time off',
    first_name: 'Saúl',
    last_name: 'Cortés',
    timeoff_rights: 'none',
  },
  {
    key: 'ill',
    about: 'Was ill again and again: the electronic certificate in every state',
    first_name: 'Tania',
    last_name: 'Bermejo',
  },
]
