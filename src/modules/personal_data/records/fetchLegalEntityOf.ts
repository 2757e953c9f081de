import { requireSuccess } from '@/data/http'
import { LegalEntityCollection } from '@/data/stores/people'

/**
 * Whom somebody is employed by. Kept apart from the shared store, which holds one's own: a colleague's would stay there,
 * and after a failed request somebody else's would be taken for theirs.
 */
export async function fetchLegalEntityOf(employeeId: number | undefined) {
  const legalEntities = new LegalEntityCollection()
  const request = { data: { employee_id: employeeId }, awaitForNetwork: true }
  requireSuccess(await legalEntities.fetch(request))
  return legalEntities.at(0)
}
