/*
 * Writes the current session as JSON into a text of zero height that a test runner finds by its
 * test ID.
 */
import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'

import { env } from '@/core/config'
import { getCurrentAccess, getCurrentCompanyId, getCurrentCompanyName } from '@/data/context'
import { employeeStore } from '@/data/stores/people'

/** Tells a test runner who is signed in. Other builds don't have it. */
export const E2ESessionHelper = observer(function E2ESessionHelper() {
  if (!env().e2e) return null
  const access = getCurrentAccess()
  // JSON.stringify drops undefined values, so without an access the text holds `"access":{}` and
  // an employee without names.
  const session = {
    access: { id: access?.id },
    company: { id: getCurrentCompanyId(), name: getCurrentCompanyName() },
    employee: { id: employeeStore().currentId, fullName: access?.fullName, firstName: access?.firstName },
  }
  return (
    <Text testID="e2e-session-helper" aria-hidden style={{ height: 0 }}>
      {JSON.stringify(session)}
    </Text>
  )
})
