/*
 * Lists example people as plain data, each with a policy for clocking in and, where the case needs
 * it, a deviation in rights, workplace or language. Nothing is computed here. The import is of a
 * type alone, so the list depends on the settings for checking policy names and not at run time.
 */
import type { POLICIES } from '../attendance/settings'

/**
 * The optional fields are set just where a person's case depends on them. A field left out says
 * nothing about its value, so whoever reads the list has to supply one.
 */
interface ClockingPerson {
  /**
   * Distinct within the list, though the type doesn't enforce it.
   */
  key: string
  about: string
  first_name: string
  last_name: string
  /**
   * Not the same as the key: the person `phone` has the policy `plain`, while the policy `phone`
   * belongs to `workplaces` and `timesheet`. Several people can share a policy, so changing one
   * may affect more than one case.
   */
  policy: keyof typeof POLICIES
  attendable?: boolean
  /**
   * Separate from `attendable`: the person `buttons` has this one off and still clocks in.
   */
  sees_timesheets?: boolean
  /** 0: at no place of the company. */
  location_id?: number
  locale?: string
}

/** One person for each way in which a company lets people clock in. The others of the seeds mix several. */
export const CLOCKING_PEOPLE: readonly ClockingPerson[] = [
  {
    key: 'phone',
    about: 'Clocks in and out from the phone, and nothing else',
    first_name: 'Alba',
    last_name: 'Serrano',
    policy: 'plain',
  },
  {
    key: 'workplaces',
    about: 'Says where the work is done: at one of two workplaces, at home or on a trip',
    first_name: 'Bruno',
    last_name: 'Vidal',
    policy: 'phone',
  },
  {
    key: 'alert',
    about: 'Clocks in with a position, wherever that is',
    first_name: 'Candela',
    last_name: 'Prieto',
    policy: 'alert',
  },
  {
    key: 'breaks',
    about: 'Takes breaks by hand, and has to take enough of them',
    first_name: 'Darío',
    last_name: 'Molina',
    policy: 'breaks',
  },
  {
    key: 'automatic',
    about: 'Has breaks written down by the platform',
    first_name: 'Estela',
    last_name: 'Roldán',
    policy: 'automatic',
  },
  {
    key: 'kinds',
    about: 'Chooses among three kinds of break, two of them paid',
    first_name: 'Fermín',
    last_name: 'Arce',
    policy: 'kinds',
  },
  {
    key: 'forgetful',
    about: 'Went home yesterday without clocking out',
    first_name: 'Greta',
    last_name: 'Blanco',
    policy: 'forgetful',
  },
  {
    key: 'projects',
    about: 'Clocks in on projects and their subprojects',
    first_name: 'Héctor',
    last_name: 'Nieto',
    policy: 'plain',
  },
  {
    key: 'untracked',
    about: 'Doesn’t clock in at all',
    first_name: 'Irene',
    last_name: 'Costa',
    policy: 'plain',
    attendable: false,
  },
  {
    key: 'timesheet',
    about: 'Has a timesheet with every state in it, last month, and puts it right without asking',
    first_name: 'Julia',
    last_name: 'Ibarra',
    policy: 'phone',
  },
  {
    key: 'german',
    about: 'Reads German, has a long name, and has changes of the timesheet approved first',
    first_name: 'Maximiliane-Theres',
    last_name: 'von Hohenfels-Schwarzenberg',
    policy: 'requests',
    locale: 'de',
  },
  {
    key: 'buttons',
    about: 'Clocks in, but may not look at timesheets: has the buttons alone',
    first_name: 'Karim',
    last_name: 'Benali',
    policy: 'breaks',
    sees_timesheets: false,
  },
  {
    key: 'placeless',
    about: 'May clock in at the office only inside its area, but belongs to no workplace',
    first_name: 'Lorena',
    last_name: 'Pastor',
    policy: 'position',
    location_id: 0,
  },
  {
    key: 'desktop',
    about: 'Clocks in at a computer as well, so that the phone has to keep up',
    first_name: 'Mario',
    last_name: 'Zubiri',
    policy: 'desktop',
  },
]
