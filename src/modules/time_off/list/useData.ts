import { DateTime } from 'luxon'

import { log, logEvents } from '@/core/analytics'
import { useAsyncData, useOnReturn, useRefreshing } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import { can, Verbs } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import { allowanceStore, leaveStore, leaveTypeStore, policyTimelineStore } from '@/data/stores/timeoff'
import { useToast } from '@/orlim/organisms/ToastProvider'

/** What the list shows, and how it comes by it. The screen that reads it follows the stores. */
export function useData() {
  const { t } = useTranslation()
  const showToast = useToast()
  const navigation = useStackNavigation()
  const { year = DateTime.now().year } = useScreenParams(ROUTES.timeoffListScreen) ?? {}

  const { current } = employeeStore()
  const currentEmployeeId = current?.id
  const canReadLeaves = !current || can(Verbs.readLeaves, current)
  const canCreateLeaves = !current || can(Verbs.createLeaves, current)
  const showCTA = currentEmployeeId !== undefined && canCreateLeaves
  const hasSomethingToLoad = currentEmployeeId !== undefined && canReadLeaves

  /** What comes shows, whatever else is missing. */
  const load = async (awaitForNetwork: boolean) => {
    if (!hasSomethingToLoad) return
    const ofEmployee = { data: { employee_id: currentEmployeeId }, awaitForNetwork }
    const answers = await Promise.allSettled([
      leaveStore().fetchLeavesForCurrentEmployee({ awaitForNetwork }),
      leaveTypeStore().fetch({ awaitForNetwork }),
      policyTimelineStore().fetch(ofEmployee),
      allowanceStore().fetch(ofEmployee),
    ])
    for (const answer of answers) if (answer.status === 'rejected') throw answer.reason
  }
  const { loading, hasFailed, retry } = useAsyncData(() => load(false), [currentEmployeeId, canReadLeaves])
  const reload = async () => (hasFailed ? retry() : load(true))
  const { isRefreshing, onRefresh } = useRefreshing(() =>
    reload().catch(() => showToast(t('common.error'), 'error')),
  )
  // Meanwhile a manager may have decided; and what a new leave costs is only known to the next reading.
  useOnReturn(() => void reload().catch(() => {}))

  const handlePressRequestTimeOff = () => {
    if (!showCTA) return
    log(logEvents.timeOff.startRequest)
    navigation.navigate(ROUTES.timeoffLeaveFormScreen, { year })
  }

  return {
    leaves: leaveStore(),
    // Who works by the day has no hours to take off.
    allowances: allowanceStore().filter(({ isHourly }) => !(isHourly && current?.isContractDaily)),
    policyTimeline: policyTimelineStore().timeline,
    isFetching: loading && hasSomethingToLoad,
    hasFailed,
    onRetry: retry,
    canReadLeaves,
    currentEmployeeId,
    isRefreshing,
    onRefresh,
    handlePressRequestTimeOff,
    showCTA,
  }
}
