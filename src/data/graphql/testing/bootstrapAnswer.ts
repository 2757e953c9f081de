/*
 * Holds a typed sample answer to the bootstrap query, and a second one derived from it. The ids
 * refer to one another: the employee's location 51 is also that of work area 71, team 91 is the
 * one in `teams`, and legal entity 31 stands under both company and employee. Whoever changes one
 * of them has to change its counterparts. The second answer copies only the objects on the way to
 * `employee`, which it sets to null in each of `currents`; everything else is shared, so a test
 * that mutates a nested object would alter both answers.
 */
import type { BootstrapQuery } from '../generated/operations/Bootstrap'

/**
 * The id is that of the employee who holds the policies: `policy(4002)` gives a `seeAttendance`
 * with id 4002 that is allowed. Under Apollo's default cache keys that inner object is stored by
 * its type name and id, so two employees with the same number here would share one permission. The
 * outer object has no id and stays embedded in its employee. `as const` keeps each type name a
 * literal; widened to string, it would no longer fit `BootstrapQuery`.
 */
const policy = (id: number) => ({
  __typename: 'EmployeesEmployeePolicies' as const,
  seeAttendance: { __typename: 'EmployeesEmployeePoliciesSeeAttendance' as const, id, can: true },
})

/** What the platform tells about Elías, who bakes in Madrid. His access and his employment have other ids. */
export const bootstrapAnswer: BootstrapQuery = {
  apiCore: {
    __typename: 'apiCore',
    currents: [
      {
        __typename: 'ApiCoreCurrents',
        access: {
          __typename: 'ApiCoreAccess',
          id: 1002,
          avatar: '/files/elias.png',
          avatarFull: null,
          firstName: 'Elías',
          fullName: 'Elías Romero',
          isStaff: false,
          lastName: 'Romero',
          locale: 'es',
          npsAttempt: null,
          npsDue: false,
          timeFormat: 24,
        },
        company: {
          __typename: 'ApiCoreCompany',
          id: 11,
          countryQuorvelleDomain: 'quorvelle.test',
          currency: 'EUR',
          industry: 'food',
          legalEntities: [{ __typename: 'CompaniesLegalEntity', id: 31, country: 'es', main: true }],
          locale: 'en',
          logo: null,
          name: 'Horno Aurora',
          publicUrl: null,
          size: '50-100',
          slug: 'horno-aurora',
          subscription: null,
        },
        employee: {
          __typename: 'EmployeesEmployee',
          id: 4002,
          _policies: policy(4002),
          attendanceEmployeesSettingId: null,
          bankingCardholder: null,
          email: 'employee@quorvelle.test',
          firstName: 'Elías',
          fullName: 'Elías Romero',
          hasRegularAccess: true,
          lastName: 'Romero',
          legalEntity: { __typename: 'CompaniesLegalEntity', id: 31, country: 'es' },
          locationId: 51,
          preferredName: null,
          referenceContract: {
            __typename: 'ContractsReferenceContract',
            id: 7,
            country: 'es',
            jobTitle: 'Baker',
          },
          reportsConnection: { __typename: 'EmployeesEmployeeReportsConnection', totalCount: 0 },
          teamIds: [91],
        },
      },
    ],
  },
  attendance: {
    __typename: 'attendance',
    _policies: {
      __typename: 'AttendancePolicies',
      sidebarSeeAttendanceTopLevelItem: {
        __typename: 'AttendancePoliciesSidebarSeeAttendanceTopLevelItem',
        can: true,
      },
    },
  },
  locations: {
    __typename: 'locations',
    locations: [
      {
        __typename: 'LocationsLocation',
        id: 51,
        addressLine1: 'Calle del Pez 12',
        addressLine2: null,
        city: 'Madrid',
        country: 'es',
        latitude: 40.4249,
        longitude: -3.7065,
        main: true,
        name: 'Madrid',
        postalCode: null,
        radius: 200,
        state: null,
        timezone: 'Europe/Madrid',
      },
    ],
    workAreas: [
      {
        __typename: 'LocationsWorkArea',
        id: 71,
        location: { __typename: 'LocationsLocation', id: 51 },
        name: 'Ovens',
      },
    ],
  },
  payroll: {
    __typename: 'payroll',
    policies: [
      {
        __typename: 'PayrollPolicy',
        id: 111,
        default: true,
        name: 'Monthly',
        recurrence: 'FREQ=MONTHLY;BYMONTHDAY=1',
      },
      {
        __typename: 'PayrollPolicy',
        id: 112,
        default: false,
        name: 'Weekly',
        recurrence: 'FREQ=WEEKLY;BYDAY=MO',
      },
    ],
  },
  teams: { __typename: 'teams', teams: [{ __typename: 'TeamsTeam', id: 91, name: 'Bakers' }] },
}

/** The same for somebody who has an access, but no employment. */
export const answerWithoutEmployee: BootstrapQuery = {
  ...bootstrapAnswer,
  apiCore: bootstrapAnswer.apiCore && {
    ...bootstrapAnswer.apiCore,
    currents: bootstrapAnswer.apiCore.currents.map(current => ({ ...current, employee: null })),
  },
}
