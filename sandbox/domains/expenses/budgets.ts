/*
 * Answers which budgets an expense can be charged to, given who spends and on what day, and finds
 * a budget by its id.
 */
import { DateTime } from 'luxon'
import { connection } from '../../core/connection'
import { localNow } from '../../core/dates'
import type { Call, Resolvers } from '../../core/domain'
import { people } from '../people/state'

/** Who may charge a budget, and for how many days around today; always, where it has no such limit. */
const BUDGETS = [
  { id: 2091, name: 'Trips', holders: ['employee', 'german', 'manager'] },
  { id: 2092, name: 'Kitchen', holders: ['employee', 'manager'], days: 10 },
]

/**
 * A key without a person is dropped instead of leaving a gap.
 */
const holdersOf = (call: Call, keys: readonly string[]) =>
  keys.flatMap(key => people(call).findByKey(key)?.access_id ?? [])

interface Question {
  accessIds?: number[] | null
  effectiveAt?: string | null
}

export const findBudget = (id: unknown) => BUDGETS.find(budget => budget.id === id)

export const budgetResolvers: Resolvers = {
  finance: {
    budgetsConnection: (_source, { accessIds, effectiveAt }: Question, call) => {
      // Without a valid date the distance is NaN, which is never greater than the limit, so no
      // budget falls out. Twelve days away, Kitchen with its 10 is gone while Trips stays. Without
      // accessIds there are none.
      const distance = Math.abs(localNow(call).diff(DateTime.fromISO(effectiveAt ?? ''), 'days').days)
      return connection(
        BUDGETS.filter(
          ({ holders, days = Infinity }) =>
            holdersOf(call, holders).some(id => accessIds?.includes(id)) && !(distance > days),
        ),
      )
    },
  },
}
