import { observer } from 'mobx-react-lite'
import { createContext, useContext, useEffect, useMemo, type PropsWithChildren } from 'react'

import { loggedInStore } from './loggedInStore'

interface LoggedIn {
  readonly isLoggedIn: boolean
  /** Resolves once the screens show it. */
  readonly setIsLoggedIn: (isLoggedIn: boolean) => Promise<void>
}

const LoggedInContext = createContext<LoggedIn>({ isLoggedIn: false, setIsLoggedIn: async () => {} })

/** Tells the screens whether somebody is signed in, which decides between their two halves. */
export const LoggedInProvider = observer(function LoggedInProvider({ children }: PropsWithChildren) {
  const { isLoggedIn, setIsLoggedIn, handleDrawn } = loggedInStore()
  useEffect(handleDrawn, [isLoggedIn, handleDrawn])
  const value = useMemo(() => ({ isLoggedIn, setIsLoggedIn }), [isLoggedIn, setIsLoggedIn])
  return <LoggedInContext value={value}>{children}</LoggedInContext>
})

export const useLoggedIn = () => useContext(LoggedInContext)
