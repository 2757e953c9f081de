import { useCurrentEmployeeId } from '@/data/context'
import { useAnswer } from '@/data/graphql'
import type { CardDetailFragment } from '@/data/graphql/generated/fragments/CardDetail'
import { GetCardDocument } from '@/data/graphql/generated/operations/GetCard'
import { GetCardsDocument } from '@/data/graphql/generated/operations/GetCards'

/** A company card, as far as our own code may know it: never its number, its CVC or its PIN. */
export type CompanyCard = CardDetailFragment

const noCards: readonly CompanyCard[] = []

/** The signed-in person's cards that can be paid with. */
export function useCards() {
  const employeeId = useCurrentEmployeeId()
  const { data, ...answer } = useAnswer(GetCardsDocument, {
    skip: employeeId === undefined,
    variables: { employeeId: employeeId ?? -1 },
    fetchPolicy: 'cache-and-network', // what is left on a card may be days old
  })
  return { ...answer, cards: data?.banking?.cardsConnection.nodes ?? noCards }
}

/** One card. It follows every answer that brings it, that of the whole list too. */
export function useCard(cardId: string) {
  const id = Number(cardId)
  const { data, ...answer } = useAnswer(GetCardDocument, {
    skip: !Number.isSafeInteger(id), // a link may name anything
    variables: { cardId: id },
  })
  return { ...answer, card: data?.banking?.card ?? undefined }
}
