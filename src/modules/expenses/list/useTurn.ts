import { useFocusEffect, useRoute } from 'expo-router/react-navigation'
import { useCallback } from 'react'

import { expensableStore } from '@/data/stores/expenses'

import { useExpensables } from '../records/ExpensablesProvider'

/**
 * Whether the shared expenses are this list's. Of several that lie in the stack, the last that came to the front has them;
 * whatever is opened from there works with them.
 */
export function useTurn(): boolean {
  const { key } = useRoute()
  const { setExpensables, shownList = key, setShownList } = useExpensables()
  useFocusEffect(
    useCallback(() => {
      setExpensables(expensableStore())
      setShownList(key)
    }, [key, setExpensables, setShownList]),
  )
  return shownList === key
}
