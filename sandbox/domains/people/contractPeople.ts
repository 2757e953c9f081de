import type { EmployedPerson } from './personalPeople'

/** Who shows what a contract can look like, beside the German and the Brazilian ones of others. */
export const CONTRACT_PEOPLE: readonly EmployedPerson[] = [
  {
    key: 'terms',
    about: 'Has a Spanish contract with everything in it: compensations of every kind, work from home',
    first_name: 'Candela',
    last_name: 'Arribas',
    job_title: 'Baker',
    team: 'Bakers',
  },
  {
    key: 'french',
    about: 'Has a French contract by days a year, and is still on trial',
    first_name: 'Apolline',
    last_name: 'Beaumont-Lacroix',
    job_title: 'Controller',
    team: 'Office',
    employedIn: 'fr',
    has_daily_contract: true,
  },
  {
    key: 'portuguese',
    about: 'Has a Portuguese contract that ends, and is paid by the week',
    first_name: 'Vasco',
    last_name: 'Sarmento',
    employedIn: 'pt',
  },
  {
    key: 'contractless',
    about: 'Works without a contract so far',
    first_name: 'Bruno',
    last_name: 'Sáez',
  },
]
