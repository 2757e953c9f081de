import { useEffect } from 'react'

import { networkErrorStore } from '@/core/network'
import { createEmitter } from '@/platform/emitter'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { pagesStore } from './pagesStore'

/** In milliseconds: a slow phone needs a while to draw what a link leads to. */
const LEADING = 1000

let followedAt = -Infinity
const followedLinks = createEmitter()

/** To be told before a link or a notification leads somewhere, over whatever is open there. */
export function noteFollowedLink(): void {
  followedAt = Date.now()
  pagesStore().leave() // with the sheets on them, which then need no step back of their own
  closeForLink()
}

/** Closes what lies over the screens and pages. Pages with an address open by themselves, and only need this. */
export const closeForLink = () => followedLinks.emit()

/** For what lies over the screens, and has to go before a link shows one. The result ends the listening. */
export const onFollowedLink = (makeWay: () => void) => followedLinks.addListener(makeWay)

/** The same for a component, for as long as it is there. */
export function useFollowedLink(makeWay: () => void): void {
  const handleLink = useEffectEvent(makeWay)
  useEffect(() => onFollowedLink(() => handleLink()), [])
}

/**
 * Whether a screen that goes now was taken away: by a lost line, or by a followed link. Nobody has left it then, and what
 * was written on it waits for whoever opens it again.
 */
export const areScreensTakenAway = () =>
  networkErrorStore().connected === false || Date.now() - followedAt < LEADING
