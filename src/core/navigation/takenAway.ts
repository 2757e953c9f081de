import { networkErrorStore } from '@/core/network'

/** In milliseconds: a slow phone needs a while to draw what a link leads to. */
const LEADING = 1000

let followedAt = -Infinity

/** To be told before a link or a notification leads somewhere, over whatever is open there. */
export function noteFollowedLink(): void {
  followedAt = Date.now()
}

/**
 * Whether a screen that goes now was taken away: by a lost line, or by a followed link. Nobody has left it then, and what
 * was written on it waits for whoever opens it again.
 */
export const areScreensTakenAway = () =>
  networkErrorStore().connected === false || Date.now() - followedAt < LEADING
