/*
 * Gathers the rights that the profile form goes by. The rights for the manager and the location
 * are worked out at once, while those for the company identifier rest on policies asked for here.
 */
import { useAsyncData } from '@/core/hooks'
import { unlessRefused } from '@/data/http'
import type { EmployeeModel } from '@/data/stores/people'
import { can, policyAuthorizationsStore, pureCan, Verbs } from '@/data/rights'

const SEE_IDENTIFIER = 'employee_profile.company_identifier.see'
const EDIT_IDENTIFIER = 'employee_profile.company_identifier.edit'

/** What somebody may see and change in their profile. For observers: two of the answers come later. */
export function useProfileRights(employee: EmployeeModel) {
  const policies = policyAuthorizationsStore()
  // Both keys are asked side by side, for this employee. What the promise resolves to isn't used
  // here: the two identifier rights come from policies.for below.
  const question = useAsyncData(
    () =>
      Promise.all(
        [SEE_IDENTIFIER, EDIT_IDENTIFIER].map(key =>
          unlessRefused(policies.authorizePolicies(key, [employee])),
        ),
      ),
    [employee.id],
  )
  return {
    question,
    canEditManager: can(Verbs.editManager, employee),
    canEditLocation: pureCan(Verbs.editLocation),
    canSeeIdentifier: policies.for(SEE_IDENTIFIER, employee),
    canEditIdentifier: policies.for(EDIT_IDENTIFIER, employee),
  }
}
