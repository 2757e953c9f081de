/*
 * Answers queries about bank cards and hands out the keys with which a page can ask the issuer for
 * a card's details. Everything starts from visibleCards, so a card that the caller may not see is
 * treated as if it didn't exist. The issuer's own pages are served alongside.
 */
import { refusal } from '../../core/answer'
import { connection } from '../../core/connection'
import type { Domain } from '../../core/domain'
import type { Employee } from '../people/records'
import { createKey, issuerPages } from './issuer'
import { visibleCards } from './state'

type Filter = Record<string, { eq?: string | null } | null>

export const domain: Domain = {
  pages: issuerPages,

  resolvers: {
    EmployeesEmployee: {
      // A cardholder is just the employee's id, given when at least one visible card is theirs;
      // the resolver below finds the cards by it.
      bankingCardholder: ({ id }: Employee, _args, call) =>
        visibleCards(call).some(({ owner_id }) => owner_id === id) ? { id } : null,
    },

    BankingCardholder: {
      cardsConnection: ({ id }: { id: number }, _args, call) =>
        connection(visibleCards(call).filter(({ owner_id }) => owner_id === id)),
    },

    BankingCard: { applePayEnabled: () => false },

    banking: {
      card: (_source, { id }: { id?: number | null }, call) =>
        visibleCards(call).find(card => card.id === id) ?? null,
      // Without ownerIds the cards of all owners pass, but an empty list matches none.
      cardsConnection: (
        _source,
        { ownerIds, filter }: { ownerIds?: number[] | null; filter?: Filter | null },
        call,
      ) =>
        connection(
          visibleCards(call).filter(
            card =>
              (!ownerIds || ownerIds.includes(card.owner_id)) &&
              (!filter?.status?.eq || filter.status.eq === card.status) &&
              (!filter?.creationSource?.eq || filter.creationSource.eq === card.creation_source),
          ),
        ),
    },

    bankingMutations: {
      createBankingCardEphemeralKey: (
        _source,
        { cardId, nonce }: { cardId?: string | null; nonce?: string | null },
        call,
      ) => {
        // The id comes as text here, while cards hold numbers: 12 has to be compared as '12'.
        const card = visibleCards(call).find(({ id }) => String(id) === cardId)
        if (!card) return refusal('There is no such card')
        // The issuer knows the card by its external id, and the nonce must have been given out for
        // that same one.
        const cardEphemeralKey = createKey(call, card.external_id, nonce ?? null)
        return cardEphemeralKey
          ? { cardEphemeralKey }
          : refusal('Nobody was given this nonce, or it is used up')
      },
    },
  },
}
