import { DateTime } from 'luxon'
import { useEffect, useState } from 'react'

import { useAsyncData, useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useCurrentEmployeeId } from '@/data/context'
import { can, Verbs } from '@/data/rights'
import { expensableStore } from '@/data/stores/expenses'
import { employeeStore, usePeriodSections } from '@/data/stores/people'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { useExpensables } from '../records/ExpensablesProvider'
import { useGroups, useGroupsSettings } from '../records/groups'
import { loadMonth } from './loadMonth'
import { useMonth } from './useMonth'
import { useTurn } from './useTurn'

/** One month of somebody's expenses and groups. The screen that reads it follows the stores. */
export function useData() {
  const { t } = useTranslation()
  const showToast = useToast()
  const { activeMonth, handleActiveMonthChange } = useMonth()
  const { fromMonth } = usePeriodSections()
  const { current } = employeeStore()
  const employeeId = useCurrentEmployeeId()
  const { workingCopyStore } = useExpensables()
  const { lostChanges } = workingCopyStore
  const isShown = useTurn()

  const period = { from: activeMonth.toISO(), to: activeMonth.endOf('month').toISO() }
  const settings = useGroupsSettings()
  const { expensableGroupsEnabled } = settings
  const groups = useGroups({
    ...period,
    // Drafts belong to no month: they stand in the present one.
    includeDrafts: activeMonth.hasSame(DateTime.now(), 'month'),
    skip: !expensableGroupsEnabled,
    isAskedAnew: true,
  })

  const [isPulled, setIsPulled] = useState(false)
  // Also after a lost save: the old list may lack the expense, and whoever misses it there writes it again.
  useEffect(() => {
    if (isShown) expensableStore().reset()
  }, [period.from, employeeId, lostChanges, isShown])
  const month = useAsyncData(
    async isLatest => {
      if (employeeId === undefined || !isShown) return undefined // who signs out is gone before the screen is
      try {
        await loadMonth({ ...period, employeeId }, isLatest)
        return 'listed'
      } catch (failure) {
        if (isPulled && isLatest()) showToast(t('common.error'), 'error')
        throw failure
      } finally {
        if (isLatest()) setIsPulled(false)
      }
    },
    [period.from, employeeId, lostChanges, isShown],
  )
  const reload = () => {
    month.retry()
    void groups.retry()
    if (settings.hasFailed) void settings.retry()
  }
  useOnReturn(reload, { toTab: true }) // meanwhile others have decided
  useOnReturn(() => groups.hasFailed && groups.retry()) // they stand behind the other tab, which only lacks its number

  const isListed = month.data !== undefined
  const isLoading = !isShown || month.loading || settings.loading // which says whether there are tabs above the list
  const expensables = isLoading ? [] : workingCopyStore.listWithNew(expensableStore().models)
  return {
    expensables,
    groups,
    /** Said beside what is there: after a month that was never had, that is only what was just added. */
    missing: isListed ? [settings] : [settings, month],
    /** Nothing of this month is there yet. */
    isLoading,
    isRefreshing: isPulled && isListed,
    /** Said of a list that is empty: it may be so for this reason alone. */
    hasFailed: month.hasFailed || settings.hasFailed,
    isBlank:
      isListed &&
      expensables.length + groups.groups.length === 0 &&
      ![settings, groups].some(answer => answer.loading || answer.hasFailed),
    onRefresh: () => {
      setIsPulled(isListed) // a screen that says nothing but that it failed needs no toast over it
      reload()
    },
    showCTA: can(Verbs.createExpenses, current),
    activeMonth,
    fromMonth,
    handleActiveMonthChange,
    expensableGroupsEnabled,
  }
}
