import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
  type PropsWithChildren,
} from 'react'

import { beginSession } from '@/data/http'

interface LoggedIn {
  readonly isLoggedIn: boolean
  /** Resolves once the screens show it. */
  readonly setIsLoggedIn: (isLoggedIn: boolean) => Promise<void>
}

/** A render that is held back, as tests do, must not hold back a sign-out. */
const LONGEST_DRAWING = 100

const LoggedInContext = createContext<LoggedIn>({ isLoggedIn: false, setIsLoggedIn: async () => {} })

/** Holds whether somebody is signed in, which decides between the signed-out and the signed-in screens. */
export function LoggedInProvider({ children }: PropsWithChildren) {
  const [flag, setFlag] = useState({ isLoggedIn: false })
  const isMounted = useRef(false)
  const waiting = useRef<(() => void)[]>([])

  const release = useCallback(() => waiting.current.splice(0).forEach(resolve => resolve()), [])
  useEffect(release, [flag, release])
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
      release() // a lost line takes this provider away with everything in it
    }
  }, [release])

  const setIsLoggedIn = useCallback((isLoggedIn: boolean) => {
    if (isLoggedIn) beginSession()
    return new Promise<void>(resolve => {
      if (!isMounted.current) return resolve()
      waiting.current.push(resolve)
      setTimeout(resolve, LONGEST_DRAWING)
      setFlag({ isLoggedIn })
    })
  }, [])

  const { isLoggedIn } = flag
  const value = useMemo(() => ({ isLoggedIn, setIsLoggedIn }), [isLoggedIn, setIsLoggedIn])
  return <LoggedInContext value={value}>{children}</LoggedInContext>
}

export const useLoggedIn = () => useContext(LoggedInContext)
