import { useEffect, useRef } from 'react'

import { useAsyncData } from '@/core/hooks'
import { areScreensTakenAway, useStackNavigation } from '@/core/navigation'
import { settleOnceBack } from '@/data/rest'
import { ExpensableTypes } from '@/data/stores/expenses'

import { useExpensables } from '../records/ExpensablesProvider'
import { loadForm } from '../records/workingCopy'

/**
 * Opens an expense in the form, or a new one of a kind. The answer is null when there is no such expense. What was typed ends
 * as soon as the form leaves the stack.
 */
export function useWorkingCopy(
  expensableId: number | string | undefined,
  resourceType: string = ExpensableTypes.Expense,
) {
  const navigation = useStackNavigation()
  const { expensables, workingCopyStore } = useExpensables()
  const id = expensableId === undefined ? undefined : Number(expensableId) // links bring a text
  const hasLeft = useRef(false)

  const { data: workingCopy, ...answer } = useAsyncData(
    async isLatest => {
      const kept = workingCopyStore.find(id, resourceType)
      if (kept) return kept
      const form = await loadForm(id, resourceType)
      // Somebody may have decided since: the list below must not say otherwise.
      if (id !== undefined && form && expensables.get(id)) expensables.add(form.attributes)
      if (!isLatest() || hasLeft.current) return undefined
      return form ? workingCopyStore.open(form) : null
    },
    [id, resourceType],
  )

  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        hasLeft.current = true // the screen itself stays for as long as it takes to slide away
        if (data.action.type === 'REPLACE') workingCopyStore.handOn()
        else workingCopyStore.leave(workingCopy ?? undefined)
      }),
    [navigation, workingCopyStore, workingCopy],
  )
  useEffect(
    () => () => {
      if (!workingCopy || !areScreensTakenAway()) return
      void settleOnceBack({ settle: () => workingCopy.settle(expensables) })
    },
    [workingCopy, expensables],
  )
  return { ...answer, workingCopy }
}
