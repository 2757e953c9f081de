import { employeeStore } from './employees'

/** The earliest month that a screen with a month picker offers: before their contract began, nobody has any. */
export function usePeriodSections() {
  const startsOn = employeeStore().current?.currentActiveContractToday?.startsOn
  return { fromMonth: startsOn?.startOf('month') }
}
