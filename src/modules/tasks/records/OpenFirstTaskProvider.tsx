/*
 * Keeps the state of the first-task congratulation for the components below it. One part is a
 * request held in memory, the other a flag in local storage that says it has been seen.
 * `openModal` only makes the request; `closeModal` withdraws it and stores the flag.
 */
import { observer } from 'mobx-react-lite'
import { createContext, type PropsWithChildren, useContext, useState } from 'react'

import { LocalStorageKeys, useLocalStorage } from '@/core/hooks'
import { employeeStore } from '@/data/stores/people'

interface OpenFirstTask {
  /** Nobody has been congratulated on this phone yet. */
  toggle: boolean
  /**
   * True only when storage has been read, the employee has welcome space access, the flag is unset
   * and a request was made.
   */
  open: boolean
  openModal: () => void
  closeModal: () => void
}

const OpenFirstTaskContext = createContext<OpenFirstTask | undefined>(undefined)

/** Whoever is being welcomed is congratulated on the first task, once on each phone. Stands around a stack of screens. */
export const OpenFirstTaskProvider = observer(function OpenFirstTaskProvider({
  children,
}: PropsWithChildren) {
  const hasWelcomeSpaceAccess = employeeStore().current?.hasWelcomeSpaceAccess ?? false
  const { storedValue, loading, setValue } = useLocalStorage(LocalStorageKeys.FIRST_TASK_COMPLETED, false)
  const [isRequested, setIsRequested] = useState(false)
  const toggle = !storedValue

  const closeModal = () => {
    setIsRequested(false)
    void setValue(true)
  }
  return (
    <OpenFirstTaskContext
      value={{
        toggle,
        open: !loading && hasWelcomeSpaceAccess && toggle && isRequested,
        // The request is kept even if `open` cannot be true yet: one made while storage is loading
        // takes effect once that is done.
        openModal: () => setIsRequested(true),
        closeModal,
      }}
    >
      {children}
    </OpenFirstTaskContext>
  )
})

export function useOpenFirstTask(): OpenFirstTask {
  const value = useContext(OpenFirstTaskContext)
  if (!value) throw new Error('open component can not be rendered outside the context')
  return value
}
