import { useRef, useState } from 'react'

import { useRevocableToast } from '@/orlim/organisms/ToastProvider'

/** What went wrong: a toast tells it at once, and it can be read beside what was typed until the next try. */
export function useProblem() {
  const showToast = useRevocableToast()
  const [problem, setProblem] = useState<string>()
  const takeToastBack = useRef<() => void>(undefined)
  return {
    problem,
    tellProblem: (message: string) => {
      takeToastBack.current = showToast(message, 'error')
      setProblem(message)
    },
    forgetProblem: () => {
      takeToastBack.current?.()
      setProblem(undefined)
    },
  }
}
