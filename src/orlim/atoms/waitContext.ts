import { createContext, useContext, useLayoutEffect } from 'react'

/** Hears of whatever loads inside, and by what it gives back that this has ended. */
export const WaitContext = createContext<(() => () => void) | undefined>(undefined)

/** For what says that something loads, as long as it stands there. */
export function useWait() {
  const wait = useContext(WaitContext)
  useLayoutEffect(() => wait?.(), [wait])
}
