import { useEffect } from 'react'

import { createEmitter } from '@/platform/emitter'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { pagesStore } from './pagesStore'

const followedLinks = createEmitter()

/** To be told before a link or a notification leads somewhere, over whatever is open there. */
export function noteFollowedLink(): void {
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
