/*
 * Answers the dashboard's queries for company links, referrals and open positions from fixed
 * lists. Everything hangs on isBakery, which compares the caller's company with the seeded bakery.
 */
import { connection } from '../../core/connection'
import type { Call, Domain } from '../../core/domain'
import { company } from '../company/state'

const LINKS = [
  { id: 1701, name: 'Recipe book', url: 'https://recipes.horno-aurora.quorvelle.test/' },
  { id: 1702, name: 'Allergens: the sheet for the shop', url: 'https://files.quorvelle.test/allergens.pdf' },
  {
    id: 1703,
    name: 'Versicherungsbescheinigungen und Unfallmeldungen der Berufsgenossenschaft',
    url: 'https://insurance.quorvelle.test/claims/new',
  },
]

/** The bakery looks for two people. The studio has just begun: it has neither links nor positions. */
const OPEN_POSITIONS = [{ id: 1801 }, { id: 1802 }]

/**
 * Compared by id, so renaming the company changes nothing.
 */
const isBakery = (call: Call) => call.me.company.id === company(call).bakery.id

export const domain: Domain = {
  resolvers: {
    dashboard: {
      companyLinks: (_source, _args, call) => (isBakery(call) ? LINKS : []),
    },
    ats: {
      // Holds exactly one entry, the caller's own company, for either company; only
      // referralsEnabled differs.
      companiesConnection: (_source, _args, call) =>
        connection([{ id: call.me.company.id, referralsEnabled: isBakery(call) }]),
      openPositionsConnection: (_source, _args, call) => connection(isBakery(call) ? OPEN_POSITIONS : []),
    },
  },
}
