import { graphqlClient } from '@/data/graphql'
import { CreateEphemeralKeyDocument } from '@/data/graphql/generated/operations/CreateEphemeralKey'

/** A new key to a card, for the wallet or, with its nonce, for a page of the card's issuer. */
export async function createCardKey(cardId: number, nonce?: string) {
  const { data } = await graphqlClient.mutate({
    mutation: CreateEphemeralKeyDocument,
    variables: { cardId: String(cardId), nonce },
    fetchPolicy: 'no-cache', // a key to somebody's money is kept nowhere
    context: { fetchOptions: { isQuestion: true } },
  })
  return data?.bankingMutations?.createBankingCardEphemeralKey?.cardEphemeralKey
}
