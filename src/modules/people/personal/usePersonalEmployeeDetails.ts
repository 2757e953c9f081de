import { useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { getCurrentEmployeeLegalEntityCountry } from '@/data/context'
import { unlessRefused } from '@/data/http'
import { identifierStore, shownIdentifierCountry } from '@/modules/personal_data'

import type { EmployeeSettingsModel } from '../records/settings/EmployeeSettingsModel'
import { useLatestEmployeeDetails } from '../records/settings/useLatestEmployeeDetails'

function useIdentifier(employee: EmployeeSettingsModel | undefined) {
  const country = shownIdentifierCountry(employee?.country, getCurrentEmployeeLegalEntityCountry())
  return useAsyncData(
    async () => employee && country && unlessRefused(identifierStore().fetchOf(employee.id, country)),
    [employee?.id, country],
  )
}

/** The signed-in person's record, once all is there that the form starts from. */
export function usePersonalEmployeeDetails() {
  const details = useLatestEmployeeDetails()
  const identifier = useIdentifier(details.employee)
  // Whoever moves has other identifiers. The form stays where it is while they load.
  const [hasOpened, setHasOpened] = useState(false)
  const loading = !hasOpened && (details.loading || identifier.loading)
  const hasFailed = !hasOpened && (details.hasFailed || identifier.hasFailed)
  if (!hasOpened && !loading && !hasFailed) setHasOpened(true)
  return { ...details, loading, hasFailed, retry: details.hasFailed ? details.retry : identifier.retry }
}
