/*
 * Answers GraphQL queries about contracts, the job catalogue and country terms, and hands the edit
 * mutation to fixContract. Several resolvers are generated from CATALOGUES, COUNTRY_TERMS and
 * PAY_AND_HOURS, so a new entry there becomes a field without further code. Versions are stored in
 * snake case and asked for in camel case, which is why snakeCase stands between them. Rights to
 * edit or to see pay are worked out from the employee behind each version.
 */
import { found } from '../../core/answer'
import { connection } from '../../core/connection'
import type { Call, Resolver, Resolvers } from '../../core/domain'
import { snakeCase } from '../../core/names'
import { company } from '../company/state'
import { colleagues, managed } from '../people/directory'
import type { Employee } from '../people/records'
import { mayManage, maySeePay } from '../rights/relation'
import { CATALOGUES, COUNTRY_TERMS } from './countryTerms'
import { fixContract, mayEdit } from './fixContract'
import { contracts, currentContract, versionsOf, type ContractVersion, type JobLevel } from './state'

/**
 * Ids count from 1: id 2 in frenchProfessionalCategory gives names[1], 'Cadre'. Null, 0 and ids
 * past the end give null.
 */
const fromCatalogue =
  (names: string[]): Resolver =>
  (_source, { id }: { id?: number | null }) =>
    id && names[id - 1] ? { id, name: names[id - 1] } : null

/**
 * A contract of another country gets null. Otherwise its own term comes before the country's
 * default, and since only null or undefined falls through, an agreed false still counts.
 */
const countryResolvers = Object.fromEntries(
  Object.entries(COUNTRY_TERMS).flatMap(([country, fields]) =>
    Object.entries(fields).map(([field, value]): [string, Resolver] => [
      field,
      ({ country_terms, ...contract }: ContractVersion) =>
        contract.country === country ? (country_terms[field] ?? value) : null,
    ]),
  ),
)

const employeeOf = (call: Call, { employee_id }: ContractVersion) =>
  found(
    colleagues(call).find(({ id }) => id === employee_id),
    'employee',
  )

/**
 * A field listed here is null on ContractsContractVersion for callers who may not see the
 * employee's pay.
 */
const PAY_AND_HOURS = [
  'salaryAmount',
  'salaryFrequency',
  'workingHours',
  'workingHoursFrequency',
  'workingWeekDays',
  'maximumWeeklyHours',
  'maxLegalYearlyHours',
] as const

const ifPayIsSeen =
  (field: string): Resolver =>
  (version: ContractVersion, _args, call) =>
    maySeePay(call, employeeOf(call, version)) ? version[snakeCase(field) as keyof ContractVersion] : null

/**
 * Shared by both contract types; a version without a level gives null.
 */
const level: Resolver = ({ job_catalog_level_id }: ContractVersion, _args, call) =>
  contracts(call).levels.get(job_catalog_level_id) ?? null

export const contractResolvers: Resolvers = {
  EmployeesEmployee: {
    referenceContract: (employee: Employee, _args, call) => currentContract(call, employee) ?? null,
  },

  ContractsReferenceContract: { jobCatalogLevel: level, ...countryResolvers },

  ContractsContractVersion: {
    ...Object.fromEntries(PAY_AND_HOURS.map(field => [field, ifPayIsSeen(field)])),
    _policies: (version: ContractVersion, _args, call) => {
      const employee = employeeOf(call, version)
      const rights: Record<string, boolean> = {
        edit: mayEdit(call, version),
        seeJobTitle: mayManage(call, employee),
        seeGrossSalary: maySeePay(call, employee),
        seeWorkingHours: maySeePay(call, employee),
      }
      // Rights are worked out once per version and looked up by verb; a verb missing from the
      // record gives undefined.
      return (verb: string) => ({ id: version.id, can: rights[verb] })
    },
    employee: (version: ContractVersion, _args, call) => employeeOf(call, version),
    jobCatalogLevel: level,
  },

  JobCatalogLevel: {
    role: ({ role_id }: JobLevel, _args, call) => contracts(call).roles.get(role_id),
    roleName: ({ role_id }: JobLevel, _args, call) => contracts(call).roles.get(role_id)?.name,
  },

  jobCatalog: {
    // Archived roles such as 'Miller' are part of the list.
    rolesConnection: (_source, _args, call) => connection(contracts(call).roles.all),
    levelsConnection: (_source, _args, call) => connection(contracts(call).levels.all),
  },

  marketplace: {
    // Only a request that names the bakery gets an installation; without companyIds the list is
    // empty.
    companyInstallationsConnection: (_source, { companyIds }: { companyIds?: number[] | null }, call) =>
      connection(companyIds?.includes(company(call).bakery.id) ? [{ id: 9601 }] : []),
  },

  contracts: {
    ...Object.fromEntries(Object.entries(CATALOGUES).map(([field, names]) => [field, fromCatalogue(names)])),
    spanishA3innuvaJobPositionsConnection: (
      _source,
      { legalEntityIds }: { legalEntityIds?: number[] | null },
      call,
    ) =>
      connection(
        contracts(call).payrollPositions.filter(
          ({ legal_entity_id }) => !legalEntityIds || legalEntityIds.includes(legal_entity_id),
        ),
      ),
    contractVersionsConnection: (_source, { employeeIds }: { employeeIds?: number[] | null }, call) =>
      connection(versionsOf(call, managed(call, employeeIds))),
  },

  contractsMutations: { fixContractsContractVersion: fixContract },
}
