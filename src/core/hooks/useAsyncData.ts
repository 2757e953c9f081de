import { useEffect, useState, type DependencyList } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

/** Runs the loader at first and whenever an input changes. It handles its own failures. */
export function useAsyncData(load: () => Promise<unknown>, inputs: DependencyList): { loading: boolean } {
  const [run, setRun] = useState({ inputs, loading: true })
  if (inputs.some((input, index) => !Object.is(input, run.inputs[index]))) setRun({ inputs, loading: true })

  const start = useEffectEvent(load)

  useEffect(() => {
    // The end of an earlier run must not end the loading of this one.
    const finish = () =>
      setRun(current => (current.inputs === run.inputs ? { ...current, loading: false } : current))
    void start().finally(finish)
  }, [run.inputs])

  return { loading: run.loading }
}
