import { NetworkStatus } from '@apollo/client'
import { useQuery } from '@apollo/client/react'

import { useCurrentEmployeeId } from '@/data/context'
import type { CardDetailFragment } from '@/data/graphql/generated/fragments/CardDetail'
import { GetCardDocument } from '@/data/graphql/generated/operations/GetCard'
import { GetCardsDocument } from '@/data/graphql/generated/operations/GetCards'

/** A company card, as far as our own code may know it: never its number, its CVC or its PIN. */
export type CompanyCard = CardDetailFragment

const noCards: readonly CompanyCard[] = []

/** The signed-in person's cards that can be paid with. */
export function useCards() {
  const employeeId = useCurrentEmployeeId()
  const isSkipped = employeeId === undefined
  const { data, error, networkStatus, refetch } = useQuery(GetCardsDocument, {
    skip: isSkipped,
    variables: { employeeId: employeeId ?? -1 },
    fetchPolicy: 'cache-and-network', // what is left on a card may be days old
    nextFetchPolicy: 'cache-first',
  })
  const isUnderWay =
    networkStatus === NetworkStatus.loading ||
    networkStatus === NetworkStatus.setVariables ||
    networkStatus === NetworkStatus.refetch
  return {
    cards: data?.banking?.cardsConnection.nodes ?? noCards,
    isLoading: isUnderWay && !data,
    hasFailed: error !== undefined && !data, // after a refresh in vain, what was there still is
    reload: async () => (isSkipped ? undefined : refetch()),
  }
}

/** One card. It follows every answer that brings it, that of the whole list too. */
export function useCard(cardId: string) {
  const id = Number(cardId)
  const isSkipped = !Number.isSafeInteger(id) // a link may name anything
  const { data, error, networkStatus, refetch } = useQuery(GetCardDocument, {
    skip: isSkipped,
    variables: { cardId: id },
  })
  const isUnderWay = networkStatus < NetworkStatus.ready
  return {
    card: data?.banking?.card ?? undefined,
    isLoading: isUnderWay && !data,
    hasFailed: error !== undefined && !data,
    reload: async () => (isSkipped ? undefined : refetch()),
  }
}
