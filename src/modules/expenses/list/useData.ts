import { DateTime } from 'luxon'
import { useState } from 'react'

import { useAsyncData, useOnReturnToApp } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useCurrentEmployeeId } from '@/data/context'
import { can, Verbs } from '@/data/rights'
import { expensableStore } from '@/data/stores/expenses'
import { employeeStore, usePeriodSections } from '@/data/stores/people'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { useGroups, useGroupsSettings } from '../records/groups'
import { loadMonth } from './loadMonth'
import { useMonth } from './useMonth'

/** One month of somebody's expenses and groups. The screen that reads it follows the stores. */
export function useData() {
  const { t } = useTranslation()
  const showToast = useToast()
  const { activeMonth, handleActiveMonthChange } = useMonth()
  const { fromMonth } = usePeriodSections()
  const { current } = employeeStore()
  const employeeId = useCurrentEmployeeId()

  const month = activeMonth.toFormat('yyyy-LL')
  const period = { from: activeMonth.toISO(), to: activeMonth.endOf('month').toISO() }
  const settings = useGroupsSettings()
  const { expensableGroupsEnabled } = settings
  const groups = useGroups({
    ...period,
    // Drafts belong to no month: they stand in the present one.
    includeDrafts: activeMonth.hasSame(DateTime.now(), 'month'),
    skip: !expensableGroupsEnabled,
  })

  /** The month that the shared expenses are of. */
  const [listedMonth, setListedMonth] = useState<string>()
  const [hasFailed, setHasFailed] = useState(false)
  const [refresh, setRefresh] = useState({ count: 0, isPulled: false })
  const reload = (isPulled: boolean) => setRefresh(({ count }) => ({ count: count + 1, isPulled }))

  const fillList = async (id: number, isLatest: () => boolean) => {
    if (await loadMonth({ ...period, employeeId: id }, isLatest)) setListedMonth(month)
  }
  const { loading } = useAsyncData(
    async isLatest => {
      if (employeeId === undefined) return // who signs out is gone before the screen is
      if (listedMonth !== month) expensableStore().reset()
      setHasFailed(false)
      const answers = await Promise.allSettled([
        fillList(employeeId, isLatest),
        groups.loading || groups.refetching ? undefined : groups.refetch(),
        settings.hasFailed ? settings.refetch() : undefined,
      ])
      if (!isLatest() || answers.every(({ status }) => status === 'fulfilled')) return
      setHasFailed(answers[0].status === 'rejected')
      showToast(t('common.error'), 'error')
    },
    [month, employeeId, refresh.count],
  )
  useOnReturnToApp(() => reload(false)) // meanwhile somebody may have approved

  const isListed = listedMonth === month
  const isLoading = loading && !isListed
  const expensables = isLoading ? [] : expensableStore().models
  return {
    expensables,
    groups,
    /** Nothing of this month is there yet. */
    isLoading,
    isRefreshing: loading && isListed && refresh.isPulled,
    /** Said of a list that is empty: it may be so for this reason alone. */
    hasFailed: (hasFailed && !isListed) || settings.hasFailed,
    isBlank:
      isListed &&
      expensables.length + groups.groups.length === 0 &&
      ![settings, groups].some(query => query.loading || query.hasFailed),
    onRefresh: () => reload(true),
    showCTA: can(Verbs.createExpenses, current),
    activeMonth,
    fromMonth,
    handleActiveMonthChange,
    expensableGroupsEnabled,
  }
}
