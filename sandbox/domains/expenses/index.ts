/*
 * Puts the parts of the expenses domain together: state, routes, policies and resolvers. The
 * resolvers of groups and budgets are spread in twice where a type has fields from both places,
 * since a later key of the same name replaces the earlier one whole. Without the inner spread, the
 * list of groups would be gone.
 */
import { refusal } from '../../core/answer'
import { connection } from '../../core/connection'
import type { Call, Domain } from '../../core/domain'
import { translate } from '../../core/texts'
import { company } from '../company/state'
import { budgetResolvers, findBudget } from './budgets'
import { customizationFieldsOf } from './customization'
import { exchange } from './exchange'
import { groupPolicies, groupResolvers } from './groups'
import { evaluate } from './policies'
import type { Expensable } from './records'
import { expenseRoutes } from './routes'
import { mayEdit } from './rules'
import { expenses, ownerOf } from './state'

/** The studio has so few expenses that it doesn't group them. */
const hasGroups = (call: Call) => call.me.company.id !== company(call).studio.id

interface Conversion {
  date: string
  money: { cents: number; currency: string }
  targetCurrency: string
}

export const domain: Domain = {
  seedAtStart: [expenses], // some wait in a manager's inbox
  routes: expenseRoutes,
  policies: groupPolicies,

  resolvers: {
    ...groupResolvers,

    expenses: {
      ...groupResolvers.expenses,
      // Options are stored as text, so they are parsed before translation and turned back after
      // it. Each field is copied, which leaves the shared lists untouched.
      customizationFields: (_source, _args, call) =>
        customizationFieldsOf(call, call.me.company.id).map(({ options, ...field }) => ({
          ...field,
          options: JSON.stringify(translate(call, JSON.parse(options))),
        })),
      expensableGroupsSettingsConnection: (_source, _args, call) =>
        connection([{ id: call.me.company.id, enabled: hasGroups(call) }]),
      signedDocumentsTermsConnection: () => connection([{ id: 1, accepted: true, organization: 'aeat' }]),
      // An expense shows only if its owner does; ids narrow this down but can't widen it.
      expensablesConnection: (_source, { ids }: { ids?: number[] | null }, call) =>
        connection(
          expenses(call).all.filter(
            ({ id, employee_id }) => ownerOf(call, employee_id) !== undefined && (!ids || ids.includes(id)),
          ),
        ),
    },

    ExpensesExpensable: {
      _policies: (expensable: Expensable, _args, call) => () => ({
        id: expensable.id,
        can: mayEdit(call, expensable),
      }),
      // Takes the expense's id as its own, and is null if no budget was chosen or the id is
      // unknown.
      bugdetMovement: ({ id, details }: Expensable) => {
        const budget = findBudget(details.budget_id)
        return budget ? { id, budget } : null
      },
    },

    finance: {
      ...budgetResolvers.finance,
      expenseSpendingPolicyEvaluationsConnection: (
        _source,
        question: Parameters<typeof evaluate>[0],
        call,
      ) => ({
        nodes: [translate(call, evaluate(question))],
      }),
    },

    financeMutations: {
      // On 1 January the change is 0.997, so 1000 cents in EUR become 1077 in USD.
      convertFinanceMoney: (_source, { date, money, targetCurrency }: Conversion) => {
        const cents = exchange(money.cents, money.currency, targetCurrency, date)
        // Compares with undefined, because 0 cents is a valid result.
        if (cents === undefined) return refusal('There is no rate for this currency')
        return { money: { money: { cents, currency: targetCurrency } } }
      },
    },
  },
}
