import { DateTime } from 'luxon'

import { useAsyncData } from '@/core/hooks'
import { requireSuccess } from '@/data/http'
import { currencyStore } from '@/data/stores/constants'

import { withChosen } from '../../records/form/customization'
import { useGroupsSettings } from '../../records/groups'
import type { WorkingCopy } from '../../records/workingCopy'
import { useBudgetOptions } from './useBudgetOptions'
import { useExpensableProjects } from './useExpensableProjects'
import { useExpensesTaxAgencyHomologation } from './useExpensesTaxAgencyHomologation'

/** All the currencies that there are. Until they have come, those that the expense has still stand. */
const useCurrencies = () =>
  useAsyncData(async () => currencyStore().isEmpty && requireSuccess(await currencyStore().fetch()), [])

/**
 * What the open form shows and offers. All of it stands while another owner's or another day's choices are on their way.
 * For observers: it follows the working copy.
 */
export function useData({ expensable, facts, budget }: WorkingCopy) {
  const date = expensable.get('effective_on')
  const effectiveAt = date ? (DateTime.fromISO(date).toISO() ?? undefined) : undefined
  const projects = useExpensableProjects(expensable)
  const budgets = useBudgetOptions(expensable.get('employee_id'), effectiveAt)
  const agency = useExpensesTaxAgencyHomologation(facts.legalEntityCountry)
  const { expensableGroupsEnabled, ...groups } = useGroupsSettings()
  const currencies = useCurrencies()
  return {
    ...facts,
    expensable,
    projectWorkers: projects.projectWorkers,
    /** The former owner's project is none of the new one's. */
    expensableProjects: expensable.hasChanges('employee_id') ? [] : facts.expensableProjects,
    budgetOptions: withChosen(budgets.budgetOptions, budget ? [budget] : [], expensable.get('budget_id')),
    taxAgencyHomologationEnabled: agency.enabled,
    taxAgencyOrganization: agency.organization,
    expensableGroupsEnabled,
    /** What it offers beside the record itself. */
    questions: [...projects.questions, ...budgets.questions, ...agency.questions, groups, currencies],
  }
}
