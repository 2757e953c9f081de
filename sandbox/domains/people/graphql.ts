/*
 * Answers GraphQL queries and mutations about accesses, employees and teams from the shared people
 * state. Lookups of employees go through `colleagues` or `findEmployees`, which confine them to
 * the caller's company. Private fields are read through `withoutPrivateData`, so a withheld value
 * comes out as null instead of an error. Changes to an employee end in `changeEmployee`, which
 * checks the rights for each attribute before it writes, while changes to an access are checked in
 * their own mutation.
 */
import { found, refuse } from '../../core/answer'
import { connection } from '../../core/connection'
import { localNow } from '../../core/dates'
import type { Call, Resolvers } from '../../core/domain'
import type { UploadedFile } from '../../core/fields'
import { snakeCase } from '../../core/names'
import { DateTime } from 'luxon'
import { company } from '../company/state'
import { storeFile } from '../files/state'
import { employeePermissions } from '../rights/employeePermissions'
import { mayManage, relationTo } from '../rights/relation'
import { changeEmployee } from './changeEmployee'
import { colleagues, findEmployees, type EmployeeQuery } from './directory'
import { accessOf, avatarOf, withoutPrivateData } from './present'
import { fullName, type Access, type Employee } from './records'
import { describeMemberships } from './routes'
import { people } from './state'

/**
 * An id from another company gives null, just like an unknown or missing one, so the caller can't
 * tell them apart.
 */
const byId = (call: Call, id: number | null | undefined) =>
  colleagues(call).find(employee => employee.id === id) ?? null

/** The employee's own fields, as far as the caller may see them. */
const seen =
  (name: keyof Employee) =>
  (employee: Employee, _args: object, call: Call): unknown =>
    withoutPrivateData(call, employee)[name]

/**
 * Names are kept on the access and not on the employee, so `seen` can't serve for them.
 */
const ofAccess =
  (name: 'first_name' | 'last_name') =>
  (employee: Employee, _args: object, call: Call): unknown =>
    accessOf(call, employee)?.[name]

/**
 * Counts completed years: for a birthday on 2000-06-15, the result is 23 on 2024-06-14 and 24 a
 * day later.
 */
const ageInYears = (call: Call, birthday: string) =>
  Math.floor(localNow(call).diff(DateTime.fromISO(birthday), 'years').years)

/**
 * Null, a missing field and an empty text all leave the stored value alone. A picture is therefore
 * taken away with `removeAvatar`, not with a null `avatar`.
 */
interface AccessChanges {
  id?: number | null
  firstName?: string | null
  lastName?: string | null
  locale?: string | null
  avatar?: UploadedFile | null
  removeAvatar?: boolean | null
}

export const peopleResolvers: Resolvers = {
  apiCore: {
    currents: (_source, _args, { me }) => [{ access: me.access, employee: me.employee, company: me.company }],
    // An access of another company is answered with null, as if it didn't exist.
    access: (_source, { id }: { id?: number | null }, call) => {
      const access = people(call).accesses.get(id)
      return access?.company_id === call.me.company.id ? access : null
    },
    accessesConnection: (_source, { ids }: { ids?: number[] | null }, call) =>
      connection(
        people(call).accesses.filter(
          ({ id, company_id }) => company_id === call.me.company.id && (!ids || ids.includes(id)),
        ),
      ),
  },

  ApiCoreAccess: {
    // Both sizes are the same stored file, and null for somebody without a picture.
    avatar: (access: Access, _args, call) => avatarOf(call, access),
    avatarFull: (access: Access, _args, call) => avatarOf(call, access),
    fullName: (access: Access) => fullName(access),
    employee: (access: Access, _args, call) =>
      colleagues(call).find(({ access_id }) => access_id === access.id) ?? null,
  },

  employees: {
    employee: (_source, { id }: { id?: number | null }, call) => byId(call, id),
    employees: (_source, query: EmployeeQuery, call) => findEmployees(call, query),
    employeesConnection: (
      _source,
      query: EmployeeQuery & { first?: number | null; after?: string | null; offsetPage?: number | null },
      call,
    ) => connection(findEmployees(call, query), query),
  },

  EmployeesEmployee: {
    // Gives back a function, because the answer depends on the verb that is asked for. A verb
    // without an entry gets false, so a new policy stays denied until it is listed here.
    _policies: (employee: Employee, _args, call) => (verb: string) => {
      const { isAdmin, isSelf } = relationTo(call, employee)
      const answers: Record<string, boolean> = {
        electronicSickLeave: isSelf,
        readPersonalInfo: mayManage(call, employee),
        seeAttendance: mayManage(call, employee),
        seeTerminateEmployeesInfo: isAdmin,
      }
      return { id: employee.id, can: answers[verb] ?? false }
    },
    access: (employee: Employee, _args, call) => accessOf(call, employee),
    firstName: ofAccess('first_name'),
    lastName: ofAccess('last_name'),
    fullName: (employee: Employee, _args, call) => {
      const access = accessOf(call, employee)
      return access && fullName(access)
    },
    // Reads the birthday through the same screen as `birthdayOn`; taken from the raw record, the
    // age would tell colleagues what the birthday withholds.
    ageNumber: (employee: Employee, _args, call) => {
      const { birthday_on } = withoutPrivateData(call, employee)
      return birthday_on && ageInYears(call, birthday_on)
    },
    birthdayOn: seen('birthday_on'),
    legalEntity: (employee: Employee, _args, call) =>
      company(call).legalEntities.get(employee.legal_entity_id),
    locationName: (employee: Employee, _args, call) =>
      company(call).locations.get(employee.location_id)?.name ?? null,
    manager: (employee: Employee, _args, call) => byId(call, employee.manager_id),
    timeoffManager: (employee: Employee, _args, call) => byId(call, employee.timeoff_manager_id),
    memberships: (employee: Employee, _args, call) => describeMemberships(call, employee),
    // Direct reports alone, one level down, and those who have left are among them.
    reportsConnection: (employee: Employee, _args, call) =>
      connection(colleagues(call).filter(({ manager_id }) => manager_id === employee.id)),
    addressLine1: seen('address_line_1'),
    addressLine2: seen('address_line_2'),
    bankNumber: seen('bank_number'),
    bankNumberFormat: seen('bank_number_format'),
    city: seen('city'),
    companyIdentifier: seen('company_identifier'),
    contactName: seen('contact_name'),
    contactNumber: seen('contact_number'),
    disabilityPercentageCents: seen('disability_percentage_cents'),
    identifier: seen('identifier'),
    identifierType: seen('identifier_type'),
    postalCode: seen('postal_code'),
    socialSecurityNumber: seen('social_security_number'),
    state: seen('state'),
    swiftBic: seen('swift_bic'),
  },

  TeamsMembership: {
    team: ({ team_id }: { team_id: number }, _args, call) => company(call).teams.get(team_id),
  },

  TeamsTeam: {
    membershipsConnection: ({ id }: { id: number }, _args, call) =>
      connection(colleagues(call).filter(({ team_ids }) => team_ids.includes(id))),
  },

  apiCoreMutations: {
    // People may change their own access; for somebody else's they need the right to edit that
    // employee's personal data. The access is looked up across companies, but the employee only
    // among colleagues, so an access from elsewhere ends in the refusal.
    updateApicoreAccess: (_source, changes: AccessChanges, call) => {
      const access = found(people(call).accesses.get(changes.id), 'access')
      const employee = colleagues(call).find(({ access_id }) => access_id === access.id)
      const isOwn = access.id === call.me.access.id
      // Has to come before the first assignment: `access` is the stored record itself, and what is
      // written to it stays.
      if (!isOwn && !(employee && employeePermissions(call, employee).personal.edit)) {
        refuse(403, 'You may not change this person’s access')
      }
      if (changes.firstName) access.first_name = changes.firstName
      if (changes.lastName) access.last_name = changes.lastName
      if (changes.locale) access.locale = changes.locale
      if (changes.removeAvatar) access.avatar_file_id = null
      // Runs after the removal, so a new picture wins if both are sent. The file is stored only
      // once the caller has passed the check.
      if (changes.avatar) access.avatar_file_id = storeFile(call, changes.avatar).id
      return { access }
    },
  },

  employeesMutations: {
    // The id is split off because it names the record and isn't a change; left among the changes,
    // it would need a right and be written too. A null that is sent does count as a change and
    // clears the attribute.
    updateEmployeesEmployee: (_source, { id, ...changes }: { id?: number | null }, call) => {
      const employee = found(byId(call, id) ?? undefined, 'employee')
      // Rights are looked up by column name, so the names are translated first: `gqlAddressLine1`
      // becomes `addressLine1`, then `address_line_1`.
      const named = Object.entries(changes).map(([name, value]) => [columnOf(name), value])
      return { employee: changeEmployee(call, employee, Object.fromEntries(named)) }
    },
  },

  bankingMutations: {
    upsertBankingBankAccountNumber: (
      _source,
      given: {
        accountNumber?: string
        complementaryData?: string | null
        employeeId?: number
        format?: string
      },
      call,
    ) => {
      const employee = found(byId(call, given.employeeId) ?? undefined, 'employee')
      // The three values are replaced together. Whoever sends just an account number sets the
      // format and the complementary data to null, so callers have to send along what should stay.
      const { accountNumber = null, complementaryData = null, format = null } = given
      changeEmployee(call, employee, {
        bank_number: accountNumber,
        bank_number_format: format,
        swift_bic: complementaryData,
      })
      // The account has no record of its own but lives in the employee's columns, so the
      // employee's id stands for it.
      return { bankAccountNumber: { id: employee.id, accountNumber, complementaryData, format } }
    },
  },
}

/** `gqlAddressLine1` changes `address_line_1`; the other arguments are named as what they change. */
const columnOf = (argument: string) => snakeCase(argument.replace(/^gqlA/, 'a'))
