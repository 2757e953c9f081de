import { createContext, type PropsWithChildren, useContext, useState } from 'react'

import { useAsyncData, useOnReturn, useRefreshing } from '@/core/hooks'
import { createSingleton } from '@/core/state'
import { type Answer, hasSucceeded } from '@/data/http'
import {
  employeesSettingStore,
  OvertimeRequestCollection,
  overtimeRequestStore,
} from '@/data/stores/attendance'

const OvertimeRequestContext = createContext<OvertimeRequestCollection | undefined>(undefined)

/** All requests, as the timesheet's screens show them. */
const sharedRequests = createSingleton(OvertimeRequestCollection, { emptiedAtLogout: true })

export const useOvertimeRequest = () => ({
  overtimeRequests: useContext(OvertimeRequestContext) ?? sharedRequests(),
})

/** For what loads only some requests, and must not cut short the lists that are open elsewhere. */
export function OvertimeRequestProvider({ children }: PropsWithChildren) {
  const [requests] = useState(overtimeRequestStore)
  return <OvertimeRequestContext value={requests}>{children}</OvertimeRequestContext>
}

const hasFailed = (question: Promise<Answer<unknown>>) =>
  question.then(
    answer => !hasSucceeded(answer),
    () => true,
  )

interface Query {
  employeeId: number | null | undefined
  /** "yyyy-MM-dd"; all days when not given. */
  date?: string
}

/** The overtime that an employee has asked for, and the settings under which it is judged. */
export function useOvertimeRequestsData({ employeeId, date }: Query) {
  const { overtimeRequests } = useOvertimeRequest()
  const employeesSettings = employeesSettingStore()

  const [failures, setFailures] = useState({ requests: false, settings: false })
  const load = async (awaitForNetwork: boolean) => {
    if (!employeeId) return
    const employee_ids = [employeeId]
    const range = date && { start_on: date, end_on: date }
    const [requests, settings] = await Promise.all([
      hasFailed(overtimeRequests.fetch({ awaitForNetwork, data: { employee_ids } })),
      hasFailed(employeesSettings.fetch({ awaitForNetwork, data: { employee_ids, ...range } })),
    ])
    setFailures({ requests, settings })
  }
  const { loading: isFetching, retry } = useAsyncData(() => load(false), [employeeId])
  const refreshing = useRefreshing(() => load(true))
  useOnReturn(() => load(true)) // a manager may have decided

  return {
    overtimeRequests,
    employeesSettings,
    /** Nobody knows whether there are any requests. */
    isUnreadable: failures.requests && overtimeRequests.isEmpty,
    /** Nor what the employee may change without asking first. */
    areSettingsLost: failures.settings && employeesSettings.isEmpty,
    retry,
    isFetching,
    ...refreshing,
  }
}
