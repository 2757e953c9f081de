/*
 * Turns the card seeds into full card records and decides who gets to see them. Building looks up
 * each owner through the people state, so a card is tied to an employee and bears the name found
 * on that person's access. Callers read through visibleCards, which narrows the table by the
 * caller's colleagues and role; reading the table directly skips that check.
 */
import { localNow } from '../../core/dates'
import type { Call } from '../../core/domain'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { colleagues } from '../people/directory'
import { fullName } from '../people/records'
import { people } from '../people/state'
import { CARDS, type CardSeed } from './seeds'

interface Limit extends Pick<CardSeed, 'categories'> {
  id: number
  currency: string
  limit_for_current_period: number
  period: CardSeed['period'] | null
  /**
   * Stops at zero, even when more was spent than the limit allows.
   */
  remaining_for_current_period: number
  spent_during_current_period: number
}

interface Card {
  id: number
  owner_id: number
  alias: string | null
  type: CardSeed['type']
  status: string
  creation_source: string
  last_4: string | null
  full_name: string
  exp_month: number
  exp_year: number
  external_id: string
  external_account_id: string
  primary_account_identifier: string | null
  google_pay_enabled: boolean
  /**
   * Null means no limit at all, which differs from a limit of 0.
   */
  card_limit: Limit | null
}

/** The company's payment cards. */
export const cards = defineState(platform => {
  const all = new Table<Card>(9501)
  const { accesses, findByKey } = people(platform)
  // The default lets a limited card without a spent amount start at 0, with its whole limit
  // remaining.
  for (const [index, { owner, last4, limit, spent = 0, ...seed }] of CARDS.entries()) {
    const employee = findByKey(owner)
    const holder = accesses.get(employee?.access_id)
    // An owner key that matches nobody stops the build here instead of leaving a card without a
    // holder.
    if (!employee || !holder) throw new Error(`Nobody has the key "${owner}"`)
    // The expiry month follows the index and wraps after December: index 0 gives 9, index 3 gives
    // 12, index 4 gives 1.
    all.add({
      owner_id: employee.id,
      alias: seed.alias ?? null,
      type: seed.type,
      status: 'active',
      creation_source: 'expenses',
      last_4: last4,
      full_name: fullName(holder),
      exp_month: 1 + ((index + 8) % 12),
      exp_year: localNow(platform).year + 3,
      external_id: `card_${index + 1}`,
      external_account_id: 'account_sandbox',
      primary_account_identifier: last4 && `primary_${last4}`,
      google_pay_enabled: !seed.isWithheldFromWallet,
      card_limit:
        limit === undefined
          ? null
          : {
              id: index + 1,
              categories: seed.categories ?? [],
              currency: 'EUR',
              limit_for_current_period: limit,
              period: seed.period ?? null,
              remaining_for_current_period: Math.max(limit - spent, 0),
              spent_during_current_period: spent,
            },
    })
  }
  return { all }
})

/** Nobody sees another person's cards, except who runs the company. */
export const visibleCards = (call: Call) => {
  const ids = colleagues(call).map(({ id }) => id)
  // The admin role alone is not enough: the owner must also be among the caller's colleagues.
  return cards(call).all.filter(
    ({ owner_id }) =>
      ids.includes(owner_id) && (owner_id === call.me.employee.id || call.me.access.role === 'admin'),
  )
}
