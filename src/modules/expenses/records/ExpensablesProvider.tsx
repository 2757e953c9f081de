import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react'

import { ExpensableCollection, expensableStore } from '@/data/stores/expenses'

import { WorkingCopyStore, workingCopyStore } from './workingCopy'

interface ExpensablesContextValue {
  /**
   * The expenses that somebody came from: the month's, or a group's own while its detail is open. Whatever is opened,
   * saved or deleted from there belongs into these.
   */
  expensables: ExpensableCollection
  setExpensables: (expensables: ExpensableCollection) => void
  /** By its key, the list whose month `expensableStore` holds. A link may have laid another one over it. */
  shownList: string | undefined
  setShownList: (key: string) => void
  /** What is being written about each expense that has a form open. The screens above a form work on it, too. */
  workingCopyStore: WorkingCopyStore
}

const ExpensablesContext = createContext<ExpensablesContextValue>({
  expensables: new ExpensableCollection(),
  setExpensables: () => {},
  shownList: undefined,
  setShownList: () => {},
  workingCopyStore: new WorkingCopyStore(),
})

/** Stands around the screens of the expenses tab, which share what it holds. */
export function ExpensablesProvider({ children }: PropsWithChildren) {
  const [expensables, setExpensables] = useState(expensableStore)
  const [shownList, setShownList] = useState<string>()
  const value = useMemo(
    () => ({
      expensables,
      setExpensables,
      shownList,
      setShownList,
      workingCopyStore: workingCopyStore(),
    }),
    [expensables, shownList],
  )
  return <ExpensablesContext value={value}>{children}</ExpensablesContext>
}

export const useExpensables = () => useContext(ExpensablesContext)

/** For the form of one expense: a link may have opened it over a group that it doesn't stand in. */
export function useExpensablesAround(id: number | undefined) {
  const { expensables, workingCopyStore } = useExpensables()
  const isStranger = id !== undefined && !expensables.get(id)
  return { expensables: isStranger ? expensableStore() : expensables, workingCopyStore }
}
