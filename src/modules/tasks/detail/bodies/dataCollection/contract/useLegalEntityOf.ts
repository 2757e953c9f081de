import { useState } from 'react'

import { inTime, useAsyncData } from '@/core/hooks'
import { LegalEntityCollection } from '@/data/stores/people'

/**
 * Whom somebody is employed by. Kept apart from the shared store, which holds one's own: a colleague's would stay there,
 * and after a failed request somebody else's would be taken for theirs.
 */
export function useLegalEntityOf(employeeId: number | undefined) {
  const [legalEntities] = useState(() => new LegalEntityCollection())
  const [attempt, setAttempt] = useState(0)
  const [hasFailed, setHasFailed] = useState(false)
  const { loading } = useAsyncData(
    async isLatest => {
      const request = { data: { employee_id: employeeId }, awaitForNetwork: true }
      const failed = await inTime(legalEntities.fetch(request)).then(
        () => false,
        () => true,
      )
      if (isLatest()) setHasFailed(failed)
    },
    [employeeId, attempt],
  )
  const isThere = !loading && !hasFailed
  return {
    legalEntity: isThere ? legalEntities.at(0) : undefined,
    loading,
    hasFailed: hasFailed && !loading,
    retry: () => setAttempt(count => count + 1),
  }
}
