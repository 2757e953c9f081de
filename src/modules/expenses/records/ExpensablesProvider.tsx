import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react'

import { useOnReturn } from '@/core/hooks'
import { ExpensableCollection, expensableStore } from '@/data/stores/expenses'

import { WorkingCopyStore, workingCopyStore } from './workingCopy'

interface ExpensablesContextValue {
  /**
   * The expenses that somebody came from: the month's, or a group's own while its detail is open. Whatever is opened,
   * saved or deleted from there belongs into these.
   */
  expensables: ExpensableCollection
  setExpensables: (expensables: ExpensableCollection) => void
  /** The expense that is being written, with its receipts. The screens above the form work on it too. */
  workingCopyStore: WorkingCopyStore
  /** How often somebody has come back to the tab. It stays mounted, and meanwhile others have decided. */
  returns: number
}

const ExpensablesContext = createContext<ExpensablesContextValue>({
  expensables: new ExpensableCollection(),
  setExpensables: () => {},
  workingCopyStore: new WorkingCopyStore(),
  returns: 0,
})

/** Stands around the screens of the expenses tab, which share what it holds. */
export function ExpensablesProvider({ children }: PropsWithChildren) {
  const [expensables, setExpensables] = useState(expensableStore)
  const [returns, setReturns] = useState(0)
  useOnReturn(() => setReturns(count => count + 1))
  const value = useMemo(
    () => ({ expensables, setExpensables, workingCopyStore: workingCopyStore(), returns }),
    [expensables, returns],
  )
  return <ExpensablesContext value={value}>{children}</ExpensablesContext>
}

export const useExpensables = () => useContext(ExpensablesContext)
