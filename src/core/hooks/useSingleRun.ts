import { useRef, useState } from 'react'

/**
 * Runs one task of a form at a time. A button is drawn dead only a moment after its press; the second of two quick
 * presses comes before that, and does nothing here.
 */
export function useSingleRun() {
  const [isBusy, setIsBusy] = useState(false)
  const isRunning = useRef(false)

  const run = async (task: () => Promise<unknown>) => {
    if (isRunning.current) return
    isRunning.current = true
    setIsBusy(true)
    try {
      await task()
    } finally {
      isRunning.current = false
      setIsBusy(false)
    }
  }
  return { isBusy, run }
}
