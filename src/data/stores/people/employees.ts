/*
 * Holds the employees and answers what the app asks about one of them: who manages or leads them,
 * whether they have left, and which contract, allowances, events and presence are theirs. Little
 * of that is stored on the record; most getters look it up in other stores by the employee,
 * access, policy or location id at the moment of reading, so they answer from whatever those
 * stores have loaded. Access ids and employee ids are different numbers and must not be compared
 * with each other. Loading the module also registers the policy and introduces the store to the
 * registry.
 */
import { DateTime } from 'luxon'

import { stringToDate, StringToDateFormat } from '@/core/dates'
import { createSingleton } from '@/core/state'
import { getCurrentAccessId, getCurrentEmployeeId, getLocationById, getTeamById } from '@/data/context'
import { apiClient, CacheableCollection, CacheableModel } from '@/data/rest'
import { can, registerPolicy, Verbs } from '@/data/rights'

import { ContractVersionCollection, contractVersionStore } from '../contracts/contractVersions'
import { taxResidencesStore } from '../contracts/taxResidences'
import { presenceStore, PresenceModel } from '../attendance/presences'
import { introduceStore, otherStore } from '../registry'
import { allowanceStore, type AllowanceModel } from '../timeoff/allowances'
import { calendarEventStore, type CalendarEventModel } from '../timeoff/calendarEvents'
import { accessStore } from './accesses'
import { EmployeePolicy } from './employeePolicy'
import { recordWithId } from './recordWithId'

export interface EmployeeAttributes {
  id: number
  access_id: number
  attendable: boolean
  attendance_employees_policy_id: number | null
  attendance_employees_setting_id: number | null
  bank_number_format: string | null
  country: string | null
  employee_group_id: number | null
  fiscal_country: string | null
  has_regular_access: boolean
  irpf: number | null
  is_eligible_for_payroll: boolean
  location_id: number | null
  managed_by_current: boolean
  manager_id: number | null
  nationality: string | null
  payment_frequency: string | null
  permissions: object
  phone_number: string | null
  preferred_name: string | null
  pronouns: string | null
  supervised_by_current: boolean
  terminated_on: string | null
  timeoff_manager_id: number | null
  timeoff_policy_id: number | null
  timeoff_supervised_by_current: boolean
}

/**
 * Without the check on the current id, two undefined ids would match, and with nobody signed in a
 * record that lacks the attribute would pass as the person's own.
 */
const isSame = (currentId: number | undefined, id: number | null | undefined) =>
  Boolean(currentId) && currentId === id

export class EmployeeModel extends CacheableModel<EmployeeAttributes> {
  /** The name by which the platform's policies know this kind of record. */
  readonly policyTargetClass = '::Employee'

  get employeeId() {
    return this.id
  }

  get access() {
    return accessStore().get(this.get('access_id'))
  }

  get location() {
    return getLocationById(this.get('location_id'))
  }

  get locationId() {
    // A string, unlike the id on the record. Without a known location there is nothing to convert
    // and the missing value is passed on.
    return this.location && String(this.location.id)
  }

  get team() {
    return getTeamById(this.get('employee_group_id'))
  }

  get isCurrent() {
    return isSame(getCurrentAccessId(), this.get('access_id'))
  }

  get isTimeoffManagedByCurrent() {
    return isSame(getCurrentEmployeeId(), this.get('timeoff_manager_id'))
  }

  get isReportingToMeDirectly() {
    return isSame(getCurrentEmployeeId(), this.get('manager_id'))
  }

  get canBeTimeoffSupervisedByCurrent(): boolean {
    // The platform's two flags are tried first; the policy is asked only when neither is set.
    return (
      this.get('timeoff_supervised_by_current') ||
      this.get('supervised_by_current') ||
      can(Verbs.approveLeaves, this)
    )
  }

  get isManagedByCurrent() {
    return this.get('managed_by_current')
  }

  get isSupervisedByCurrent() {
    return this.get('supervised_by_current')
  }

  /** Somebody's last day is the first on which they count as gone. */
  get isTerminated() {
    const terminatedOn = this.get('terminated_on')
    // A missing date stops before it is parsed. At 00:30 on 2024-05-20 the date '2024-05-20'
    // already lies behind, as it stands for the start of that day, while '2024-05-21' does not.
    return (
      Boolean(terminatedOn) && stringToDate(terminatedOn, StringToDateFormat.backend).toMillis() < Date.now()
    )
  }

  get teamsLedByEmployee() {
    return this.leadMemberships.map(({ team }) => team)
  }

  /**
   * Goes from the teams that this employee leads to the memberships of those teams, and from there
   * to the people. If 4002 leads team 1 and merely belongs to team 2, a member of team 1 is found
   * and one of team 2 alone is not. Leaders are found too, since their own membership is in the
   * team.
   */
  peopleLedByEmployee(employees: EmployeeCollection): EmployeeModel[] {
    const teamIds = new Set(this.leadMemberships.map(membership => membership.get('team_id')))
    const members = otherStore('memberships')?.filter(membership => teamIds.has(membership.get('team_id')))
    // While no membership store has been introduced, this is an empty set and nobody is found.
    const memberIds = new Set(members?.map(({ employeeId }) => employeeId))
    return employees.filter(({ id }) => memberIds.has(id))
  }

  isLedByCurrent(employees: EmployeeCollection): boolean {
    // Reading this raises when no access is loaded; the check below covers an access whose
    // employee is not among those given.
    const { current } = employees
    if (!getCurrentAccessId() || !current) return false
    // Compares by identity, so this model has to be the very instance that the given collection
    // holds.
    return current.peopleLedByEmployee(employees).includes(this)
  }

  /** The percentage withheld from the salary; the platform counts in hundredths. */
  get irpf() {
    const hundredths = this.get('irpf')
    // 1550 gives '15.5' and 2000 gives '20'. Zero and null both give an empty string.
    return hundredths ? String(hundredths / 100) : ''
  }

  get isEligibleForPayroll() {
    return this.get('is_eligible_for_payroll')
  }

  get paymentFrequency() {
    return this.get('payment_frequency')
  }

  get attendable() {
    return this.get('attendable')
  }

  get hasRegularAccess() {
    return this.get('has_regular_access')
  }

  get hasWelcomeSpaceAccess() {
    return !this.hasRegularAccess
  }

  get preferredPronouns() {
    return this.get('pronouns')
  }

  get presence(): PresenceModel {
    // Falls back to a null record, so that readers such as clockedIn need no check of their own.
    return presenceStore().find({ employee_id: this.id }) ?? PresenceModel.getNull(this.id)
  }

  get clockedIn() {
    return this.presence.get('clocked_in')
  }

  /** Those of the time-off policy that holds for the employee. */
  get allowances(): AllowanceModel[] {
    // Allowances hang on the policy, not on the person: employees under the same policy get the
    // same ones.
    return allowanceStore().filter(
      allowance => allowance.get('timeoff_policy_id') === this.get('timeoff_policy_id'),
    )
  }

  get calendarEvents(): CalendarEventModel[] {
    return calendarEventStore().filter(event => event.metadata('employee_id') === this.id)
  }

  /** The days on which the employee's workplace is closed. */
  get companyHolidays(): CalendarEventModel[] {
    // Read once here, since each reading looks the location up again.
    const { locationId } = this
    return calendarEventStore().companyHolidays.filter(event => event.isAtLocation(locationId))
  }

  /** The contract in force at a moment. */
  currentActiveContract(moment: DateTime) {
    // Narrowed to this employee first, because choosing the version in force looks only at the
    // moment.
    const versions = contractVersionStore().filter({ employee_id: this.id })
    return ContractVersionCollection.getCurrentActive(versions, moment)
  }

  get currentActiveContractToday() {
    return this.currentActiveContract(DateTime.now())
  }

  /** Whether the working time is agreed in days a year, so that there are no hours to track. */
  get isContractDaily() {
    return Boolean(this.currentActiveContractToday?.get('fr_forfait_jours'))
  }

  get jobTitle() {
    // Empty when no contract is in force today.
    return this.currentActiveContractToday?.get('job_title') ?? ''
  }

  get taxResidence() {
    return taxResidencesStore().find({ employee_id: this.id })
  }

  private get leadMemberships() {
    // The registry gives nothing until memberships have introduced themselves; an empty list lets
    // callers go on without a check.
    return otherStore('memberships')?.filter({ employee_id: this.id, lead: true }) ?? []
  }
}

// Runs as the module loads, so the policy is in place before anybody can hold an employee to ask
// about.
registerPolicy(EmployeeModel, EmployeePolicy)

export class EmployeeCollection extends CacheableCollection<EmployeeModel> {
  /**
   * Both the way from an access to its employee and the search for the current one go by this
   * attribute.
   */
  override readonly indexes = ['access_id']

  override url() {
    return '/employees'
  }

  override model() {
    return EmployeeModel
  }

  /** The signed-in person. Raises when no access is loaded: then nobody is signed in. */
  get current(): EmployeeModel | null | undefined {
    const { id } = accessStore().current
    // Null means that the access has no id, undefined that its employee is not loaded.
    return id ? this.find({ access_id: id }) : null
  }

  get currentId() {
    return this.current?.id
  }

  get currentCompanyId() {
    // Taken from the access, so it is known even before the employee is loaded.
    return accessStore().current.companyId
  }

  get active(): EmployeeModel[] {
    return this.filter(({ isTerminated }) => !isTerminated)
  }

  /** Whose workplace is closed on that day. */
  withCompanyHoliday(event: CalendarEventModel): EmployeeModel[] {
    return this.filter(({ locationId }) => event.isAtLocation(locationId))
  }

  async fetchCurrent(): Promise<void> {
    // Hands nothing back: the record is read through current once it is in the store.
    await this.addFrom('/employees/me')
  }

  getEmployee(id: number): Promise<EmployeeModel | undefined> {
    return this.addFrom(`/employees/${id}`)
  }

  private async addFrom(path: string): Promise<EmployeeModel | undefined> {
    const attributes = recordWithId(await apiClient().get<EmployeeAttributes>(path))
    // An answer without a record adds nothing and gives undefined; a failed request leaves the
    // collection as it was.
    return attributes && this.add(new EmployeeModel(attributes))[0]
  }
}

export const employeeStore = createSingleton(EmployeeCollection, { emptiedAtLogout: true })
// Lets accesses and memberships reach this store without importing this module, which would close
// a circle, as it imports accesses itself.
introduceStore('employees', employeeStore)
