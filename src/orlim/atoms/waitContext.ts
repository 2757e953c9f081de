import { createContext, useContext, useLayoutEffect } from 'react'

/** Called by whatever begins to load inside. It gives back what is to be called when that has ended. */
export const WaitContext = createContext<(() => () => void) | undefined>(undefined)

/** For loaders and skeletons: as long as one is there, something loads. */
export function useWait() {
  const wait = useContext(WaitContext)
  useLayoutEffect(() => wait?.(), [wait])
}
