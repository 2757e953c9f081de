import { refusal } from '../../core/answer'
import { connection } from '../../core/connection'
import type { Call, Domain } from '../../core/domain'
import { localNow } from '../../core/dates'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { colleagues } from '../people/directory'
import { fullName, type Employee } from '../people/records'
import { people } from '../people/state'
import { newToken } from '../session/state'

interface Card {
  id: number
  owner_id: number
  alias: string
  type: 'virtual' | 'physical'
  status: string
  creation_source: string
  last_4: string
  full_name: string
  exp_month: number
  exp_year: number
  external_id: string
  external_account_id: string
  primary_account_identifier: string
  card_limit: Record<string, unknown> | null
}

/** The company's payment cards: a virtual and a physical one for the manager, a virtual one for the baker. */
const cards = defineState(platform => {
  const all = new Table<Card>(9501)
  const { employees, accesses } = people(platform)
  const [manager, baker] = employees.all
  const issue = (owner: Employee | undefined, type: Card['type'], alias: string, last_4: string) => {
    const holder = accesses.get(owner?.access_id)
    if (!owner || !holder) return
    all.add({
      owner_id: owner.id,
      alias,
      type,
      status: 'active',
      creation_source: 'expenses',
      last_4,
      full_name: fullName(holder),
      exp_month: 9,
      exp_year: localNow(platform).year + 3,
      external_id: `card_${last_4}`,
      external_account_id: 'account_sandbox',
      primary_account_identifier: `primary_${last_4}`,
      card_limit: {
        id: Number(last_4),
        categories: [],
        currency: 'EUR',
        limit_for_current_period: 50_000,
        period: 'monthly',
        remaining_for_current_period: 31_250,
        spent_during_current_period: 18_750,
      },
    })
  }
  issue(manager, 'virtual', 'Travel', '4242')
  issue(manager, 'physical', 'Everyday', '1881')
  issue(baker, 'virtual', 'Flour', '0077')
  return { all }
})

/** Nobody sees another person's cards, except who runs the company. */
const visible = (call: Call) => {
  const ids = colleagues(call).map(({ id }) => id)
  return cards(call).all.filter(
    ({ owner_id }) =>
      ids.includes(owner_id) && (owner_id === call.me.employee.id || call.me.access.role === 'admin'),
  )
}

export const domain: Domain = {
  resolvers: {
    EmployeesEmployee: {
      bankingCardholder: ({ id }: Employee, _args, call) =>
        visible(call).some(({ owner_id }) => owner_id === id) ? { id } : null,
    },

    BankingCardholder: {
      cardsConnection: ({ id }: { id: number }, _args, call) =>
        connection(visible(call).filter(({ owner_id }) => owner_id === id)),
    },

    BankingCard: { applePayEnabled: () => false, googlePayEnabled: () => true },

    banking: {
      card: (_source, { id }: { id?: number | null }, call) =>
        visible(call).find(card => card.id === id) ?? null,
      cardsConnection: (
        _source,
        {
          ownerIds,
          filter,
        }: { ownerIds?: number[] | null; filter?: Record<string, { eq?: string | null } | null> | null },
        call,
      ) =>
        connection(
          visible(call).filter(
            card =>
              (!ownerIds || ownerIds.includes(card.owner_id)) &&
              (!filter?.status?.eq || filter.status.eq === card.status) &&
              (!filter?.creationSource?.eq || filter.creationSource.eq === card.creation_source),
          ),
        ),
    },

    bankingMutations: {
      createBankingCardEphemeralKey: (_source, { cardId }: { cardId?: string | null }, call) => {
        const card = visible(call).find(({ id }) => String(id) === cardId)
        if (!card) {
          return refusal('There is no such card')
        }
        const created = Math.floor(call.platform.now().getTime() / 1000)
        return {
          cardEphemeralKey: {
            id: `ephkey_${newToken()}`,
            associatedObjects: [{ id: card.external_id, type: 'issuing.card' }],
            created,
            expires: created + 3600,
            livemode: false,
            objectName: 'ephemeral_key',
            secret: newToken(),
          },
        }
      },
    },
  },
}
