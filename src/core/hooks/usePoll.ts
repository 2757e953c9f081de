import { noticeStore } from '@/core/network'

import { useInterval } from './useInterval'

/**
 * Asks the platform again and again, but for the time that it is gone: nobody would hear. Whoever shows the answer also asks
 * on each return to the app, which the end of that time is. Without an interval it pauses.
 */
export function usePoll(ask: () => unknown, interval?: number | null): void {
  useInterval(() => {
    if (!noticeStore().isPlatformGone) void ask()
  }, interval)
}
