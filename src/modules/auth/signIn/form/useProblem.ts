import { useState } from 'react'

import { useToast } from '@/orlim/organisms/ToastProvider'

/** What went wrong: a toast tells it at once, and it can be read beside what was typed until the next try. */
export function useProblem() {
  const toast = useToast()
  const [problem, setProblem] = useState<string>()
  return {
    problem,
    tellProblem: (message: string) => {
      toast(message, 'error')
      setProblem(message)
    },
    forgetProblem: () => setProblem(undefined),
  }
}
