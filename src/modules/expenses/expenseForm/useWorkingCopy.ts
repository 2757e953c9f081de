import { useEffect, useRef } from 'react'

import { useAsyncData } from '@/core/hooks'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import { ExpensableTypes } from '@/data/stores/expenses'

import { useExpensablesAround } from '../records/ExpensablesProvider'
import { loadForm } from '../records/workingCopy'

/**
 * Opens an expense in the form, or a new one of a kind. The answer is null when there is no such expense. What was typed ends
 * as soon as the form leaves the stack, unless another one takes its place and goes on with it.
 */
export function useWorkingCopy() {
  const navigation = useStackNavigation()
  const { expensableId, resourceType, copy: key } = useScreenParams(ROUTES.expensableFormScreen)
  const id = expensableId === undefined ? undefined : Number(expensableId) // links bring a text
  const { expensables, workingCopyStore } = useExpensablesAround(id)
  const hasLeft = useRef(false)

  const { data: workingCopy, ...answer } = useAsyncData(
    async isLatest => {
      const known = workingCopyStore.get(key) ?? (id === undefined ? undefined : workingCopyStore.reopen(id))
      if (known) return known
      const form = await loadForm(id, resourceType ?? ExpensableTypes.Expense)
      // Somebody may have decided since: the list below must not say otherwise.
      if (id !== undefined && form && expensables.get(id)) expensables.add(form.attributes)
      if (!isLatest() || hasLeft.current) return undefined
      return form ? workingCopyStore.open(form) : null
    },
    [id, resourceType, key],
  )

  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data: { action } }) => {
        hasLeft.current = true // the screen itself stays for as long as it takes to slide away
        const { params } = (action.payload ?? {}) as { params?: { copy?: string } }
        if (workingCopy && params?.copy !== workingCopy.key) workingCopyStore.leave(workingCopy)
      }),
    [navigation, workingCopyStore, workingCopy],
  )
  return { ...answer, workingCopy }
}
