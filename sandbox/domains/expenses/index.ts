import { refusal } from '../../core/answer'
import { connection } from '../../core/connection'
import type { Domain } from '../../core/domain'
import { customizationFields } from './customization'
import { groupPolicies, groupResolvers } from './groups'
import { expenseRoutes, mayEdit } from './routes'
import { expenses, ownerOf, type Expensable } from './state'

const BUDGETS = [
  { id: 2091, name: 'Trips' },
  { id: 2092, name: 'Kitchen' },
]

/** Cents that a meal may cost. */
const MEAL_LIMIT = 3000

/** What one euro was worth on no particular day. */
const PER_EURO: Record<string, number> = { EUR: 1, BRL: 6.1, GBP: 0.86, JPY: 164, MXN: 20.4, USD: 1.08 }

const rule = (identifier: string, value: string) => ({ identifier, value, formatedValue: value })

export const domain: Domain = {
  routes: expenseRoutes,
  policies: groupPolicies,

  resolvers: {
    ...groupResolvers,

    expenses: {
      ...groupResolvers.expenses,
      customizationFields: () => customizationFields,
      expensableGroupsSettingsConnection: () => connection([{ id: 1, enabled: true }]),
      signedDocumentsTermsConnection: () => connection([{ id: 1, accepted: true, organization: 'aeat' }]),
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
      bugdetMovement: ({ id, details }: Expensable) => {
        const budget = BUDGETS.find(candidate => candidate.id === details.budget_id)
        return budget ? { id, budget } : null
      },
    },

    finance: {
      budgetsConnection: () => connection(BUDGETS),
      expenseSpendingPolicyEvaluationsConnection: (
        _source,
        { amount, category }: { amount: number; category: string },
      ) => ({
        nodes: [
          category === 'meals'
            ? {
                result: amount > MEAL_LIMIT ? 'out_of_policy' : 'within_policy',
                spendingPolicy: { id: 1, name: 'Meals' },
                applicableRuleGroup: {
                  id: 1,
                  parentRuleGroup: null,
                  spendingPolicyRules: [
                    rule('category', 'meals'),
                    rule('amount', String(MEAL_LIMIT)),
                    rule('currency', 'EUR'),
                    rule('time_frame', 'per_expense'),
                  ],
                },
              }
            : { result: 'not_applicable', spendingPolicy: null, applicableRuleGroup: null },
        ],
      }),
    },

    financeMutations: {
      convertFinanceMoney: (
        _source,
        { money, targetCurrency }: { money: { cents: number; currency: string }; targetCurrency: string },
      ) => {
        const [from, to] = [PER_EURO[money.currency], PER_EURO[targetCurrency]]
        if (!from || !to) return refusal('There is no rate for this currency')
        return {
          money: { money: { cents: Math.round((money.cents / from) * to), currency: targetCurrency } },
        }
      },
    },
  },
}
