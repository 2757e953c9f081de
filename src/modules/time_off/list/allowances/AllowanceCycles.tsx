import type { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { useAsyncData, useOnReturn } from '@/core/hooks'
import type { EmployeeModel } from '@/data/stores/people'
import { type AllowanceModel, type AllowanceStatModel, allowanceStatsStore } from '@/data/stores/timeoff'
import { Card } from '@/orlim/atoms/Card'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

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
  const [referenceDate, setReferenceDate] = useState(originalReferenceDate)

  // Outside every cycle, who has left sees the end of the last one, everybody else the beginning of the first.
  const outermostCycle = (stat: AllowanceStatModel) =>
    employee.isTerminated ? stat.lastCycle : stat.firstCycle

  const load = async () => {
    const stat = allowanceStatsStore.findOrInitializeBy(employee, allowance, referenceDate)
    try {
      await stat.fetch()
      const outermost = stat.cycleByDate(referenceDate) ? undefined : outermostCycle(stat)
      if (!outermost) return stat
      // The amounts belong to the day that was asked for: those of the cycle have to be asked for again.
      const day = employee.isTerminated ? outermost.end : outermost.begin
      const seenFromCycle = allowanceStatsStore.findOrInitializeBy(employee, allowance, day)
      await seenFromCycle.fetch()
      return seenFromCycle
    } catch (failure) {
      if (stat.cycles.length === 0) throw failure
      return stat // what is held already stays to be seen
    }
  }
  const {
    data: allowanceStat,
    loading,
    hasFailed,
    retry,
  } = useAsyncData(load, [employee, allowance, dateToBackendString(referenceDate)])
  // A manager may have decided meanwhile, as the list below tells then. What shows stays if that can't be had.
  useOnReturn(() => (hasFailed ? retry() : void allowanceStat?.fetch().catch(() => {})))

  if (loading) return <AllowanceCycleLoader />
  if (!allowanceStat) {
    return (
      <Card>
        <LoadFailure isPart onRetry={retry} />
      </Card>
    )
  }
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
