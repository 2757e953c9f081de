import { useEffect, useState } from 'react'

import { ErrorLogger } from '@/core/logging'
import { noticeStore } from '@/core/network'

interface ActionOnInterval {
  action: () => Promise<unknown>
  interval: number
  condition: boolean
}

/**
 * While the condition holds, runs the action again that long after each run has finished. One that fails is not
 * run again until something changes. As with `usePoll`, none begins while the platform is gone.
 */
export function useActionOnInterval({ action, interval, condition }: ActionOnInterval): boolean {
  const [cycle, setCycle] = useState(false)

  useEffect(() => {
    if (!condition) return
    let isAbandoned = false
    let cancelWait = () => {}
    const run = async () => {
      if (!noticeStore().isPlatformGone) await action()
      if (isAbandoned) return
      const wait = setTimeout(() => setCycle(!cycle), interval)
      cancelWait = () => clearTimeout(wait)
    }
    run().catch(error => ErrorLogger.trackError(error, { hint: 'A repeated action failed' }))
    return () => {
      isAbandoned = true
      cancelWait()
    }
  }, [cycle, action, interval, condition])

  return cycle
}
