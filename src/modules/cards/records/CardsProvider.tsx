import { useIsFocused } from 'expo-router/react-navigation'
import { createContext, type PropsWithChildren, useContext } from 'react'

import { useOnReturn, usePoll } from '@/core/hooks'

import { useCards } from './cards'

/** In milliseconds, from a refresh in vain to the next one. */
const PAUSE = 10_000

const CardsContext = createContext<ReturnType<typeof useCards> | undefined>(undefined)

/**
 * Stands around the whole tab, which is asked again each time that somebody comes to it. The list could not do that: it
 * lies out of sight below the details of an only card.
 */
export function CardsProvider({ children }: PropsWithChildren) {
  const cards = useCards()
  useOnReturn(cards.retry)
  // What is known stays on screen, and what is left on a card would stay a wrong one.
  usePoll(cards.retry, useIsFocused() && cards.isOutdated ? PAUSE : null)
  return <CardsContext value={cards}>{children}</CardsContext>
}

export function useCardsOfTab() {
  const cards = useContext(CardsContext)
  if (!cards) throw new Error('There are no cards outside their tab')
  return cards
}
