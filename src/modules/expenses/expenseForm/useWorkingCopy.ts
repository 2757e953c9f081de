import { useEffect, useRef, useState } from 'react'

import { inTime, useAsyncData } from '@/core/hooks'
import { ErrorLogger } from '@/core/logging'
import { useStackNavigation } from '@/core/navigation'
import { ExpensableTypes } from '@/data/stores/expenses'

import { useExpensables } from '../records/ExpensablesProvider'
import { loadForm, type WorkingCopy } from '../records/workingCopy'

/**
 * Opens an expense in the form, or a new one of a kind. Until it is there, the screen shows its loader; when it can't be
 * opened, there is nothing to show. What was typed ends as soon as the form leaves the stack.
 */
export function useWorkingCopy(
  expensableId: number | string | undefined,
  resourceType: string = ExpensableTypes.Expense,
): { workingCopy?: WorkingCopy; hasFailed: boolean } {
  const navigation = useStackNavigation()
  const { workingCopyStore } = useExpensables()
  const id = expensableId === undefined ? undefined : Number(expensableId) // links bring a text
  const [opened, setOpened] = useState<{ workingCopy?: WorkingCopy; hasFailed: boolean }>({
    hasFailed: false,
  })

  const hasLeft = useRef(false)

  useAsyncData(
    async isLatest => {
      const kept = workingCopyStore.find(id, resourceType)
      if (kept) return setOpened({ workingCopy: kept, hasFailed: false })
      setOpened({ hasFailed: false })
      try {
        const form = await inTime(loadForm(id, resourceType))
        if (isLatest() && !hasLeft.current)
          setOpened({ workingCopy: workingCopyStore.open(form), hasFailed: false })
      } catch (error) {
        ErrorLogger.trackError(error)
        if (isLatest() && !hasLeft.current) setOpened({ hasFailed: true })
      }
    },
    [id, resourceType],
  )

  const { workingCopy } = opened
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        hasLeft.current = true // the screen itself stays for as long as it takes to slide away
        if (data.action.type === 'REPLACE') workingCopyStore.handOn()
        else workingCopyStore.leave(workingCopy)
      }),
    [navigation, workingCopyStore, workingCopy],
  )
  return opened
}
