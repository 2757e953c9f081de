import { DateTime } from 'luxon'

import { useGroupsSettings } from '../../records/groups'
import type { BudgetOption, WorkingCopy } from '../../records/workingCopy'
import { useBudgetOptions } from './useBudgetOptions'
import { useExpensableProjects } from './useExpensableProjects'
import { useExpensesTaxAgencyHomologation } from './useExpensesTaxAgencyHomologation'

/** What was chosen stays among the choices, also on a day when it isn't offered: the field shows what is sent. */
function withChosen(offered: readonly BudgetOption[], { expensable, budget }: WorkingCopy) {
  const chosen = expensable.get('budget_id')
  if (!chosen || offered.some(({ value }) => value === chosen)) return offered
  return [budget?.value === chosen ? budget : { value: chosen, label: String(chosen) }, ...offered]
}

/**
 * What the open form shows and offers. All of it stands while another owner's or another day's choices are on their way.
 * For observers: it follows the working copy.
 */
export function useData(copy: WorkingCopy) {
  const { expensable, facts } = copy
  const date = expensable.get('effective_on')
  const effectiveAt = date ? (DateTime.fromISO(date).toISO() ?? undefined) : undefined
  const { projectWorkers } = useExpensableProjects(expensable)
  const { budgetOptions } = useBudgetOptions(expensable.get('employee_id'), effectiveAt)
  const { enabled, organization } = useExpensesTaxAgencyHomologation(facts.legalEntityCountry)
  const { expensableGroupsEnabled } = useGroupsSettings()
  return {
    ...facts,
    expensable,
    projectWorkers,
    /** The former owner's project is none of the new one's. */
    expensableProjects: expensable.hasChanges('employee_id') ? [] : facts.expensableProjects,
    budgetOptions: withChosen(budgetOptions, copy),
    taxAgencyHomologationEnabled: enabled,
    taxAgencyOrganization: organization,
    expensableGroupsEnabled,
  }
}
