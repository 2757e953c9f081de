import { DateTime } from 'luxon'

import { withChosen } from '../../records/form/customization'
import { useGroupsSettings } from '../../records/groups'
import type { WorkingCopy } from '../../records/workingCopy'
import { useBudgetOptions } from './useBudgetOptions'
import { useExpensableProjects } from './useExpensableProjects'
import { useExpensesTaxAgencyHomologation } from './useExpensesTaxAgencyHomologation'

/**
 * What the open form shows and offers. All of it stands while another owner's or another day's choices are on their way.
 * For observers: it follows the working copy.
 */
export function useData({ expensable, facts, budget }: WorkingCopy) {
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
    budgetOptions: withChosen(budgetOptions, budget ? [budget] : [], expensable.get('budget_id')),
    taxAgencyHomologationEnabled: enabled,
    taxAgencyOrganization: organization,
    expensableGroupsEnabled,
  }
}
