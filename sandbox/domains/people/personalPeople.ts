/*
 * Lists example people as plain data, who differ in what their profile holds and in what they may
 * see or change of it. The entries set attributes of the employee and access records directly,
 * such as `changes_about_self`, `withheld_from_self` or `role`, and leave out what their case
 * doesn't depend on. Leaving out differs from null: `abroad` states outright that there is no
 * social security number.
 */
import type { Access, Employee } from './records'

/**
 * Takes the attributes of an employee, and role and locale of the access, all optional, so that an
 * entry names just what makes it special. The id is excluded and can't be chosen here. The list of
 * people with contracts uses this type too, so a new required field affects both.
 */
export type EmployedPerson = {
  /**
   * Other code finds people by it: the payroll data looks up `commuter` and fails without it.
   */
  key: string
  about: string
  first_name: string
  last_name: string
  team?: string
  /** Of their legal entity; "none" for none. */
  employedIn?: 'es' | 'de' | 'fr' | 'pt' | 'none'
} & Partial<Pick<Access, 'role' | 'locale'> & Omit<Employee, 'id'>>

/**
 * Shared by three people, who therefore have the same account number. It is spread into their
 * entries, so a bank number written above the spread would be overwritten.
 */
const SPANISH_ACCOUNT = { bank_number: 'ES9121000418450200051332', bank_number_format: 'iban' }

/** Who shows what people can put right about themselves, and what they can't. */
export const PERSONAL_PEOPLE: readonly EmployedPerson[] = [
  {
    key: 'settled',
    about: 'Has every personal detail filled in: address, bank account, the company’s own fields',
    first_name: 'Aitana',
    last_name: 'Robles',
    preferred_name: 'Tana',
    pronouns: 'she/her',
    gender: 'female',
    address_line_1: 'Calle de Fuencarral 84',
    address_line_2: '3º izquierda',
    contact_name: 'Manuel Robles',
    contact_number: '+34 600 123 987',
    disability_percentage_cents: 3350,
    irpf: 1525,
    ...SPANISH_ACCOUNT,
    swift_bic: 'CAIXESBBXXX',
  },
  {
    key: 'commuter',
    about: 'Is employed in Spain and lives in Portugal, which keeps identifiers of its own',
    first_name: 'Duarte',
    last_name: 'Mourão',
    nationality: 'pt',
    phone_number: '912 345 678',
    address_line_1: 'Rua da Igreja 5',
    postal_code: '7350-101',
    city: 'Elvas',
    state: 'Portalegre',
    country: 'pt',
  },
  {
    key: 'abroad',
    about: 'Reads German, lives in Germany and works for the company there, which offers other genders',
    first_name: 'Friederike-Charlotte',
    last_name: 'Brandenburg-Oberschönhausen',
    employedIn: 'de',
    locale: 'de',
    gender: 'non binary',
    nationality: 'de',
    phone_number: '0151 23456789',
    identifier: 'L01X00T47',
    identifier_type: 'personalausweis',
    social_security_number: null,
    address_line_1: 'Schönhauser Allee 142',
    postal_code: '10437',
    city: 'Berlin',
    state: 'Berlin',
    country: 'de',
    bank_number: 'DE89370400440532013000',
    bank_number_format: 'iban',
    swift_bic: 'COBADEFFXXX',
  },
  {
    key: 'entityless',
    about: 'Belongs to no legal entity',
    first_name: 'Gael',
    last_name: 'Montes',
    phone_number: '+351 963 852 741',
    employedIn: 'none',
  },
  {
    key: 'mover',
    about: 'May change the own workplace, and nothing else about themselves',
    first_name: 'Hiba',
    last_name: 'Rachidi',
    changes_about_self: 'workplace',
    ...SPANISH_ACCOUNT,
  },
  {
    key: 'fixed',
    about: 'May look at the own data, and change nothing',
    first_name: 'Ícaro',
    last_name: 'Valdés',
    changes_about_self: 'nothing',
    ...SPANISH_ACCOUNT,
  },
  {
    key: 'withheld',
    about: 'Isn’t told the own pronouns, tax withholding and employee ID, though the platform keeps them',
    first_name: 'Jimena',
    last_name: 'Ordóñez',
    pronouns: 'she/her',
    irpf: 1850,
    withheld_from_self: ['irpf', 'pronouns', 'company_identifier'],
  },
  {
    key: 'peoplelead',
    about: 'Runs the people team: may change everything, the own manager too',
    first_name: 'Katia',
    last_name: 'Sandoval',
    job_title: 'People lead',
    role: 'admin',
  },
]
