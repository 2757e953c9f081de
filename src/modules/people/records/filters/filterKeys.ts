/**
 * Defines the keys that name a filter, each a category and a value joined into one text.
 * toFilterKey joins them, getCategoryAndFilter takes them apart, and both lean on the same
 * separator.
 */
export const Categories = {
  employees: 'employees',
  location: 'location',
  team: 'team',
  status: 'status',
} as const
export type Category = (typeof Categories)[keyof typeof Categories]

const ActivityFilters = { all: 'all', terminated: 'terminated', active: 'active' } as const

const EmployeesFilters = {
  away: 'away',
  reportingToMe: 'reporting_to_me',
  reportingToMeDirectly: 'reporting_to_me_directly',
  timeoffManagedByMe: 'timeoff_managed_by_me',
  myTeam: 'my_team',
  myWorkplace: 'my_workplace',
} as const

/**
 * Three underscores, because the values hold single ones: "status___clocked_in" still splits into
 * "status" and "clocked_in".
 */
const SEPARATOR = '___'

/** Names one filter among all there are: "employees___away", "team___12". */
export type EmployeeFilterKey = `${Category}${typeof SEPARATOR}${string}`

/**
 * The constant assertion keeps the exact text in the type, so the result fits EmployeeFilterKey
 * without a cast.
 */
export const toFilterKey = <Of extends Category, Filter extends string | number>(
  category: Of,
  filter: Filter,
) => `${category}${SEPARATOR}${filter}` as const

const employees = <Filter extends string>(filter: Filter) => toFilterKey(Categories.employees, filter)

export const FilterBys = {
  all: employees(ActivityFilters.all),
  active: employees(ActivityFilters.active),
  terminated: employees(ActivityFilters.terminated),
  away: employees(EmployeesFilters.away),
  reportingToMe: employees(EmployeesFilters.reportingToMe),
  reportingToMeDirectly: employees(EmployeesFilters.reportingToMeDirectly),
  timeoffManagedByMe: employees(EmployeesFilters.timeoffManagedByMe),
  myTeam: employees(EmployeesFilters.myTeam),
  myWorkplace: employees(EmployeesFilters.myWorkplace),
  clockedIn: toFilterKey(Categories.status, 'clocked_in'),
} as const

/** Holds while nothing else is chosen. It is never offered itself. */
export const DEFAULT_FILTER: EmployeeFilterKey = FilterBys.active

/**
 * The filter comes back as text, so "team___12" gives "12" and callers turn it into a number
 * themselves. A key without the separator has no filter, and whatever follows a second separator
 * is dropped.
 */
export function getCategoryAndFilter(key: string): { category: string; filter?: string } {
  const [category = '', filter] = key.split(SEPARATOR)
  return { category, filter }
}
