/*
 * Asks the platform for the tab configuration of the current access, passes it to `configTabs` and
 * reports the progress to the navigator's store.
 */
import { useQuery } from '@apollo/client/react'
import { useEffect } from 'react'

import { ErrorLogger } from '@/core/logging'
import { bottomNavigatorStore } from '@/core/navigation'
import { useCurrentAccessId } from '@/data/context'
import { TabConfigurationDocument } from '@/data/graphql/generated/operations/TabConfiguration'

import { configTabs } from '../tabs/configTabs'

/** Works the tabs out once the start-up is done, and again whenever the platform's answer changes. */
export function useTabConfiguration(isStarted: boolean): void {
  const accessId = useCurrentAccessId({ cacheOnly: true })
  // Without an access the query is skipped, so the 0 only satisfies the type and is not sent.
  const { data } = useQuery(TabConfigurationDocument, {
    variables: { accessId: accessId ?? 0 },
    skip: !accessId,
  })

  useEffect(() => {
    if (!isStarted) return
    const store = bottomNavigatorStore()
    const configure = async () => {
      if (data) {
        store.setState('loading')
        await configTabs(data)
      }
    }
    // The state becomes loaded in every case: after success, after a logged failure, and at once
    // when there is no data yet.
    configure()
      .catch((error: unknown) =>
        ErrorLogger.trackError(error, { hint: 'Error loading module or creating tabs' }),
      )
      .finally(() => store.setState('loaded'))
  }, [isStarted, data])
}
