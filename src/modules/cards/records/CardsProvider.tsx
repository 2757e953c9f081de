import { createContext, type PropsWithChildren, useContext } from 'react'

import { useOnReturn } from '@/core/hooks'

import { useCards } from './cards'

const CardsContext = createContext<ReturnType<typeof useCards> | undefined>(undefined)

/**
 * Stands around the whole tab, which is asked again each time that somebody comes to it. The list could not do that: it
 * lies out of sight below the details of an only card.
 */
export function CardsProvider({ children }: PropsWithChildren) {
  const cards = useCards()
  useOnReturn(() => void cards.reload().catch(() => {})) // what was there stays
  return <CardsContext value={cards}>{children}</CardsContext>
}

export function useCardsOfTab() {
  const cards = useContext(CardsContext)
  if (!cards) throw new Error('There are no cards outside their tab')
  return cards
}
