import type { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { useAsyncData, useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { deviceConsole } from '@/core/logging'
import { getMessage } from '@/data/http'
import type { EmployeeModel } from '@/data/stores/people'
import { type AllowanceModel, type AllowanceStatModel, allowanceStatsStore } from '@/data/stores/timeoff'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { AllowanceCycleLoader } from './AllowanceCycleLoader'
import { AllowanceStat } from './AllowanceStat'
import { referenceDateFromCycle } from './referenceDate'

interface AllowanceCyclesProps {
  allowance: AllowanceModel
  employee: EmployeeModel
  originalReferenceDate: DateTime
}

/** One allowance, a cycle at a time. */
export const AllowanceCycles = observer(function AllowanceCycles({
  allowance,
  employee,
  originalReferenceDate,
}: AllowanceCyclesProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  const [referenceDate, setReferenceDate] = useState(originalReferenceDate)
  const [allowanceStat, setAllowanceStat] = useState<AllowanceStatModel>()

  // Outside every cycle, who has left sees the last one, and who is still to come the first.
  const outermostCycle = (stat: AllowanceStatModel) =>
    employee.isTerminated ? stat.lastCycle : stat.firstCycle

  const fetchStat = async (date: DateTime) => {
    const stat = allowanceStatsStore.findOrInitializeBy(employee, allowance, date)
    await stat.fetch()
    return stat
  }
  const load = async () => {
    // What is already held stays to be seen when the platform doesn't answer.
    setAllowanceStat(allowanceStatsStore.findOrInitializeBy(employee, allowance, referenceDate))
    try {
      const stat = await fetchStat(referenceDate)
      const outermost = stat.cycleByDate(referenceDate) ? undefined : outermostCycle(stat)
      // The amounts belong to the day that was asked for: those of the cycle have to be asked for again.
      if (outermost) setAllowanceStat(await fetchStat(referenceDateFromCycle(referenceDate, outermost)))
    } catch (error) {
      deviceConsole.warn('A balance did not load:', getMessage(error))
      showToast(t('common.error'), 'error')
    }
  }
  const { loading } = useAsyncData(load, [employee, allowance, dateToBackendString(referenceDate)])
  // A manager may have decided meanwhile, as the list below tells then. What shows stays if that can't be had.
  useOnReturn(() => void allowanceStat?.fetch().catch(() => {}))

  if (loading || !allowanceStat) return <AllowanceCycleLoader />
  const referenceCycle = allowanceStat.cycleByDate(referenceDate) ?? outermostCycle(allowanceStat)
  if (!referenceCycle) return null
  return (
    <AllowanceStat
      name={allowance.get('name') ?? ''}
      isHourly={allowance.isHourly}
      allowanceStat={allowanceStat}
      referenceCycle={referenceCycle}
      setNewCycle={cycle => setReferenceDate(referenceDateFromCycle(originalReferenceDate, cycle))}
    />
  )
})
