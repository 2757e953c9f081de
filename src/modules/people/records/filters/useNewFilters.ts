/*
 * Lists the filters that can be chosen, each with its label, key and heading. Teams and workplaces
 * come from the context, while the kinds of colleagues come from the fixed lists below. Which of
 * those lists apply depends on whether the person is an employee and on a policy asked for their
 * own record.
 */
import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'

import { type TranslationKey, useTranslation } from '@/core/i18n'
import { useCurrentEmployeeId, useLocations, useTeams } from '@/data/context'
import { EmployeesPolicyDocument } from '@/data/graphql/generated/operations/EmployeesPolicy'
import { employeeStore } from '@/data/stores/people'

import { Categories, type Category, type EmployeeFilterKey, FilterBys, toFilterKey } from './filterKeys'

export interface EmployeeFilterOption {
  label: string
  value: EmployeeFilterKey
  /** The heading that it stands under. */
  section: string
}

const forEverybody: [TranslationKey, EmployeeFilterKey][] = [
  ['employees_filter.my_workplace', FilterBys.myWorkplace],
  ['employees_filter.away', FilterBys.away],
]
const forEmployees: [TranslationKey, EmployeeFilterKey][] = [
  ['employees_filter.timeoff_managed_by_me', FilterBys.timeoffManagedByMe],
  ['employees_filter.reporting_to_me', FilterBys.reportingToMe],
  ['employees_filter.reporting_directly_to_me', FilterBys.reportingToMeDirectly],
]
const forWhoSeesPastEmployees: [TranslationKey, EmployeeFilterKey][] = [
  ['employees_filter.terminated', FilterBys.terminated],
  ['employees_filter.all', FilterBys.all],
]

/**
 * One array for all renders: a default built inside the hook's parameters would be new each time
 * and make useMemo work again. A caller that passes its own categories should keep the array
 * stable for the same reason.
 */
const allCategories = Object.values(Categories)

/** The filters that the signed-in person may choose: teams, then workplaces, then kinds of colleagues. */
export function useNewFilters(categories: readonly Category[] = allCategories): EmployeeFilterOption[] {
  const { t } = useTranslation()
  const { teams } = useTeams()
  const { locations } = useLocations()
  const isEmployee = !!employeeStore().current
  const currentId = useCurrentEmployeeId()
  const { data } = useQuery(EmployeesPolicyDocument, {
    variables: { ids: currentId === undefined ? [] : [currentId] },
    skip: currentId === undefined,
  })
  const [policies] = data?.employees?.employeesConnection.nodes ?? []
  // Stays false while the policy is loading, and when there is no current id to ask about, so the
  // filters for past employees appear only after a positive answer.
  const seesPastEmployees = policies?._policies?.seeTerminateEmployeesInfo?.can ?? false

  return useMemo(() => {
    // Mapping first makes a new array, so sorting in place leaves the context's teams and
    // locations as they were. A team with id 12 named Shop becomes the label "Shop" with the value
    // "team___12".
    const listOf = (
      category: typeof Categories.team | typeof Categories.location,
      section: string,
      records: readonly { id: number; name: string }[],
    ) =>
      categories.includes(category)
        ? records
            .map(({ id, name }) => ({ label: name, value: toFilterKey(category, id), section }))
            .sort((a, b) => a.label.localeCompare(b.label))
        : []

    const kinds = categories.includes(Categories.employees)
      ? [
          ...forEverybody,
          ...(isEmployee ? forEmployees : []),
          ...(seesPastEmployees ? forWhoSeesPastEmployees : []),
        ]
      : []
    // The three groups keep this order, and each is sorted by label within itself. The kinds are
    // sorted after translation, so their order can differ from one language to another.
    return [
      ...listOf(Categories.team, t('employees_filter.title_teams'), teams),
      ...listOf(Categories.location, t('employees_filter.title_offices'), locations),
      ...kinds
        .map(([key, value]) => ({ label: t(key), value, section: t('employees_filter.title_employees') }))
        .sort((a, b) => (a.label < b.label ? -1 : 1)),
    ]
  }, [categories, isEmployee, seesPastEmployees, teams, locations, t])
}
