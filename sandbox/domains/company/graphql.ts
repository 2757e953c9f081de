/*
 * Answers GraphQL queries about companies, their places, teams, legal entities and payroll
 * policies from the company state. Root lists such as teams and work areas are cut down to the
 * caller's current company, while the fields of ApiCoreCompany go by the company being resolved.
 * Rows that point to a location carry its id, and a second resolver turns that into the record.
 */
import type { Resolvers } from '../../core/domain'
import { filePath } from '../files/state'
import { colleagues } from '../people/directory'
import { logos } from './logo'
import type { Company, WorkArea } from './records'
import { company } from './state'

/**
 * Takes the company first and returns the predicate, so the result can be handed straight to
 * filter.
 */
const ofCompany =
  ({ id }: Company) =>
  (record: { company_id: number }) =>
    record.company_id === id

export const companyResolvers: Resolvers = {
  ApiCoreCompany: {
    countryQuorvelleDomain: () => 'quorvelle.test',
    legalEntities: (source: Company, _args, call) => company(call).legalEntities.filter(ofCompany(source)),
    // Goes from company id to file id to path; a company without an entry gets null.
    logo: ({ id }: Company, _args, call) => {
      const fileId = logos(call).get(id)
      return fileId ? filePath(call, fileId) : null
    },
    publicUrl: (source: Company) => `https://${source.slug}.quorvelle.test`,
    subscription: (source: Company) => ({
      id: source.id,
      ats_plan: null,
      current_cycle_quantity: 60,
      plan: 'enterprise',
    }),
  },

  locations: {
    locations: (_source, _args, call) => company(call).locations.filter(ofCompany(call.me.company)),
    // Gives one row per employee and place, so two people at the same location give two equal
    // rows. A missing or null list filters nothing, an empty one lets nothing through.
    employeesLocations: (
      _source,
      { employeeIds, locationIds }: { employeeIds?: number[] | null; locationIds?: number[] | null },
      call,
    ) =>
      colleagues(call)
        .filter(({ id }) => !employeeIds || employeeIds.includes(id))
        .flatMap(({ location_id, other_location_ids }) => [location_id, ...other_location_ids])
        .filter(id => !locationIds || locationIds.includes(id))
        .map(location_id => ({ location_id })),
    workAreas: (_source, _args, call) => company(call).workAreas.filter(ofCompany(call.me.company)),
  },

  LocationsEmployeesLocations: {
    location: ({ location_id }: { location_id: number }, _args, call) =>
      company(call).locations.get(location_id),
  },

  LocationsWorkArea: {
    location: (area: WorkArea, _args, call) => company(call).locations.get(area.location_id) ?? null,
  },

  companies: {
    legalEntities: (_source, _args, call) => company(call).legalEntities.filter(ofCompany(call.me.company)),
  },

  payroll: {
    policies: (_source, _args, call) => company(call).payrollPolicies.filter(ofCompany(call.me.company)),
  },

  teams: {
    teams: (_source, _args, call) => company(call).teams.filter(ofCompany(call.me.company)),
  },
}
