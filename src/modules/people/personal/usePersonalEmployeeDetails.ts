import { useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { getCurrentEmployeeLegalEntityCountry } from '@/data/context'
import { identifierStore, validCountryIdentifier } from '@/modules/personal_data'

import type { EmployeeSettingsModel } from '../records/settings/EmployeeSettingsModel'
import { useLatestEmployeeDetails } from '../records/settings/useLatestEmployeeDetails'

/**
 * The identifiers of where the person lives, as that is where they are saved. Elsewhere than in the countries that keep
 * such records, those of where they are employed are better than nothing.
 */
function useIdentifier(employee: EmployeeSettingsModel | undefined) {
  const country =
    validCountryIdentifier(employee?.country) ??
    validCountryIdentifier(getCurrentEmployeeLegalEntityCountry())
  return useAsyncData(
    async () =>
      employee &&
      country &&
      identifierStore()
        .fetchOf(employee.id, country)
        .catch(() => undefined),
    [employee?.id, country],
  )
}

/** The signed-in person's record, once all is there that the form starts from. */
export function usePersonalEmployeeDetails() {
  const details = useLatestEmployeeDetails()
  const { loading: isLoadingIdentifiers } = useIdentifier(details.employee)
  // Whoever moves has other identifiers. The form stays where it is while they load.
  const [hasOpened, setHasOpened] = useState(false)
  const loading = !hasOpened && (details.loading || isLoadingIdentifiers)
  if (!hasOpened && !loading && !details.hasFailed) setHasOpened(true)
  return { ...details, loading }
}
