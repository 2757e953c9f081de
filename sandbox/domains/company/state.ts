/*
 * Builds the tables of companies and of what hangs on them, and returns a few records by name so
 * that other domains can point at them. A company or location has to be added before the records
 * that refer to it, because they copy the id that add gives it. Other domains join these tables by
 * company_id, and a legal entity also decides the country of a contract.
 */
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import type { Company, LegalEntity, Location, PayrollPolicy, Team, WorkArea } from './records'

/**
 * The company that everybody signs in to, a small one in another country, language and currency, and one that has
 * only just been founded.
 */
export const company = defineState(() => {
  const companies = new Table<Company>(11)
  const legalEntities = new Table<LegalEntity>(31)
  const locations = new Table<Location>(51)
  const workAreas = new Table<WorkArea>(71)
  const teams = new Table<Team>(91)
  const payrollPolicies = new Table<PayrollPolicy>(111)

  // The logo and the marketplace installation exist for this company only.
  const bakery = companies.add({
    name: 'Horno Aurora',
    slug: 'horno-aurora',
    locale: 'en',
    currency: 'EUR',
    country: 'es',
    industry: 'food',
    size: '50-100',
  })
  const studio = companies.add({
    name: 'Estúdio Maré',
    slug: 'estudio-mare',
    locale: 'pt-br',
    currency: 'BRL',
    country: 'br',
    industry: 'design',
    size: '1-10',
  })

  legalEntities.add({
    company_id: bakery.id,
    legal_name: 'Horno Aurora S.L.',
    country: 'es',
    currency: 'EUR',
    main: true,
  })
  legalEntities.add({
    company_id: studio.id,
    legal_name: 'Estúdio Maré Ltda.',
    country: 'br',
    currency: 'BRL',
    main: true,
  })

  // Further legal entities of the same company. Contracts take their country from the employee's
  // entity, so people placed in this one or the two below get German, French or Portuguese terms.
  // None of them is main, which leaves the bakery with a single main entity.
  legalEntities.add({
    company_id: bakery.id,
    legal_name: 'Aurora Backstuben GmbH',
    country: 'de',
    currency: 'EUR',
    main: false,
  })
  for (const [country, legal_name] of [
    ['fr', 'Boulangeries Aurore SARL'],
    ['pt', 'Padarias Aurora Lda.'],
  ] as const) {
    legalEntities.add({ company_id: bakery.id, legal_name, country, currency: 'EUR', main: false })
  }

  const madrid = locations.add({
    company_id: bakery.id,
    name: 'Madrid',
    main: true,
    address_line_1: 'Calle del Pez 12',
    address_line_2: null,
    postal_code: '28004',
    city: 'Madrid',
    state: 'Madrid',
    country: 'España',
    latitude: 40.4249,
    longitude: -3.7065,
    radius: 200,
    timezone: 'Europe/Madrid',
  })
  // The Canaries are an hour behind Madrid, so at 00:30 in Madrid it is still 23:30 of the day
  // before here.
  const laPalma = locations.add({
    company_id: bakery.id,
    name: 'La Palma',
    main: false,
    address_line_1: 'Calle O’Daly 3',
    address_line_2: 'Local 2',
    postal_code: '38700',
    city: 'Santa Cruz de La Palma',
    state: 'Santa Cruz de Tenerife',
    country: 'España',
    latitude: 28.6835,
    longitude: -17.7642,
    radius: 150,
    timezone: 'Atlantic/Canary',
  })
  const recife = locations.add({
    company_id: studio.id,
    name: 'Recife',
    main: true,
    address_line_1: 'Rua da Aurora 325',
    address_line_2: null,
    postal_code: '50050-000',
    city: 'Recife',
    state: 'PE',
    country: 'Brasil',
    latitude: -8.0587,
    longitude: -34.8811,
    radius: 100,
    timezone: 'America/Recife',
  })

  for (const name of ['Ovens', 'Shop']) workAreas.add({ company_id: bakery.id, location_id: madrid.id, name })
  // Names repeat across locations: Madrid has a 'Shop' too, so a work area is told apart by its
  // id.
  workAreas.add({ company_id: bakery.id, location_id: laPalma.id, name: 'Shop' })
  for (const name of ['Second floor', 'Courtyard'])
    workAreas.add({ company_id: bakery.id, location_id: madrid.id, name })
  workAreas.add({ company_id: bakery.id, location_id: laPalma.id, name: 'Terrace' })
  workAreas.add({ company_id: studio.id, location_id: recife.id, name: 'Ateliê' })

  for (const name of ['Bakers', 'Shop', 'Office', 'Drivers']) teams.add({ company_id: bakery.id, name })
  teams.add({ company_id: studio.id, name: 'Design' })

  // Goes in before the weekly policy, since contracts without a policy of their own are answered
  // with the first one found for the company.
  payrollPolicies.add({
    company_id: bakery.id,
    name: 'Monthly',
    recurrence: 'FREQ=MONTHLY;BYMONTHDAY=1',
    default: true,
  })
  // The contracts state finds this one by its name, so renaming it here means changing that lookup
  // too.
  payrollPolicies.add({
    company_id: bakery.id,
    name: 'Weekly',
    recurrence: 'FREQ=WEEKLY;BYDAY=MO',
    default: false,
  })
  payrollPolicies.add({
    company_id: studio.id,
    name: 'Mensal',
    recurrence: 'FREQ=MONTHLY;BYMONTHDAY=1',
    default: true,
  })

  // Gets a legal entity but no locations, work areas, teams or payroll policies, so those lists
  // are empty for anyone signed in to it.
  const confectionery = companies.add({
    name: 'Konditorei Morgenstern & Töchter Betriebsgesellschaft',
    slug: 'morgenstern',
    locale: 'de',
    currency: 'EUR',
    country: 'de',
    industry: 'food',
    size: '1-10',
  })
  legalEntities.add({
    company_id: confectionery.id,
    legal_name: 'Morgenstern & Töchter GmbH',
    country: 'de',
    currency: 'EUR',
    main: true,
  })

  return {
    companies,
    legalEntities,
    locations,
    workAreas,
    teams,
    payrollPolicies,
    bakery,
    studio,
    confectionery,
    madrid,
    laPalma,
  }
})
