/*
 * Runs a long list of the app's generated GraphQL documents against one running sandbox and
 * expects no errors, for three different people in turn. The list pairs a document with its
 * variables, or leaves them out where the document is asked without any. A second test needs no
 * server: it holds the merged resolvers against the schema they are meant to serve. Ids in the
 * list refer to records the sandbox holds after a reset, so a change to those records or to their
 * ids has to be followed here.
 */
import { type DocumentNode, isObjectType } from 'graphql'
import * as contract from '@/data/graphql/generated'
import { readSchema } from './core/graphql'
import { loadDomains, mergeResolvers } from './domains'
import { domain as badges } from './examples/badges'
import { createSandbox, type Sandbox } from './index'
import { signIn } from './testClient'

/**
 * Assigned in beforeAll, so it can be used inside tests and hooks, but not while the tests are
 * being declared.
 */
let sandbox: Sandbox
beforeAll(async () => {
  // Port 0 lets the system pick a free port, so sandboxes of several test files can run side by
  // side. The tests therefore take the address from sandbox.url.
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

/**
 * The three ranges nest around one Wednesday, 2026-05-20: its whole month, its whole day at
 * +02:00, and its week from Monday the 18th to Sunday the 24th. They differ in their key names
 * because the documents name their variables differently; a spread such as { ...week,
 * attendanceEmployeesPolicyId: 8001 } adds to them.
 */
const span = { startOn: '2026-05-01', endOn: '2026-05-31' }
const day = { from: '2026-05-20T00:00:00.000+02:00', to: '2026-05-20T23:59:59.999+02:00' }
const week = { startAt: '2026-05-18', endAt: '2026-05-24' }

/** What start-up, people, rights, attendance and shifts ask, in the app's own words. */
const QUESTIONS: [DocumentNode, object?][] = [
  [contract.BootstrapDocument],
  [contract.TabConfigurationDocument, { accessId: 1002 }],
  [contract.CheckForTabsVisibilityDocument, { employeeId: 4002 }],
  [contract.AttendanceEmployeeSettingsDocument, { id: 8102 }],
  [contract.GetFeatureAvailabilitiesDocument, { ids: ['communities_core'], modules: [] }],
  [contract.GetAccessesDocument, { ids: [1001, 1002] }],
  [contract.GetWorkflowAccessOwnerDocument, { id: 1001 }],

  [contract.EmployeeDetailDocument, { id: 4001 }],
  [contract.EmployeeDetailByAccessDocument, { id: 1001 }],
  [contract.ListEmployeesDocument, { page: 2, perPage: 10, search: 'a' }],
  [contract.EmployeeShowDocument, { ids: [4001] }],
  [contract.SettingsDocument, { ids: [4002] }],
  [contract.EmployeeSettingsDocument, { id: 4002 }],
  [contract.LegalEntitiesSettingsDocument],
  [contract.ListEmployeesLocationsDocument, { employeeIds: [4002] }],
  [contract.ListShiftEmployeesDocument],
  [contract.ShiftEmployeeDetailDocument, { id: 4001 }],
  [contract.ReporteeEmployeeIdsDocument],
  [contract.GetEmployeeNameByIdDocument, { id: 4001 }],
  [contract.OvertimeApproverDocument, { employeeId: 4001 }],
  [contract.AllEmployeeLeavesForDateDocument, { date: '2026-05-20' }],

  [contract.ContextlessPoliciesDocument],
  [contract.EmployeesPolicyDocument, { ids: [4002] }],
  [contract.TeamsPolicyDocument],
  [contract.ShiftManagementContextlessPoliciesDocument],
  [contract.ElectronicSickLeaveDocument, { id: 4002 }],

  [contract.GetBreakConfigurationsDocument],
  [contract.GetAttendanceBreakConfigurationsRangeDocument, { ...week, attendanceEmployeesPolicyId: 8001 }],
  [contract.FetchBreakSettingsDocument, { attendanceEmployeesSettingIds: [8102] }],
  [contract.GetTimeSettingsBreakConfigurationsDocument, { attendanceEmployeesSettingId: 8102 }],
  [contract.InconsistenciesDocument, { ...span, employeeIds: [4002], state: 'pending' }],
  [contract.FetchEditTimesheetRequestDocument, { date: '2026-05-20', employeeIds: [4002] }],

  [contract.ShiftsRowsDocument, week],
  [contract.StatsDocument, { companyId: 11, startDate: '2026-05-18', endDate: '2026-05-24' }],
  [contract.SelectableSwapShiftsDocument, week],
  [contract.ShiftsColorsDocument, week],
  [contract.EmployeesOptionsDocument, week],
  [contract.SwapShiftsDocument, { ids: [1] }],
  [contract.ListShiftManagementShiftsDocument, { employeeIds: [4002] }],
  [contract.GetPlannedBreaksDocument, { shiftIds: [3201] }],

  [contract.ListInboxRequestsDocument],
  [contract.ListInboxNotificationsDocument],
  [contract.CountInboxNotificationsDocument, { onlyUnread: true }],
  [contract.AccessApprovalsFlowsDocument, { accessId: 1002, category: 'timeoff' }],
  [contract.GetEsignatureSignaturesDocument, { documentId: 1313 }],
  [contract.GetDocumentLogsDocument, { documentId: 1313, logType: 'file_updated' }],
  [contract.SpanishCurrentReferenceContractDocument],
  [contract.ContractVersionsDocument, { employeeIds: [4002] }],
  [contract.JobLevelsDocument, { legalEntityIds: [31] }],
  [contract.JobRolesDocument],
  [contract.GetCardsDocument, { employeeId: 4002 }],
  [contract.MyTrainingsDatatableDocument, { accessId: 1002 }],
  [contract.MySessionsDocument, { accessId: 1002, trainingId: 2201 }],

  [contract.ListPostsDocument, { types: ['Event', 'Announcement', 'Kudo'] }],
  [contract.PostDetailDocument, { ids: [1501] }],
  [contract.PostCommentsDocument, { postId: 1501 }],
  [contract.CompanyEventsDocument, { first: 3 }],
  [contract.CelebrationGroupCardDocument, { date: '2026-05-20' }],

  [contract.CompanyLinksDocument],
  [contract.OnboardingProcessesDocument, { employeeId: 4002 }],
  [contract.GetMaterializedOnboardingItemsDocument, { employeeId: 4006 }],
  [contract.TaskCommentsDocument, { id: 18001, companyId: 11, perPage: 3 }],
  [contract.OnboardingTaskAnalyticsDocument, { assigneeId: 1002, processIds: [12501] }],
  [contract.TodayTrainingsDocument, { accessId: 1002 }],
  [contract.TodayShiftsDocument, { date: '2026-05-20T09:00:00+02:00' }],
  [contract.BottomSheetLeavesDocument, day],
  [contract.DayCalendarDocument, day],
  [contract.CalendarDocument, { from: '2026-01-01', to: '2026-12-31' }],
]

// One sign-in serves the whole list, and the questions go out one after the other. What counts is
// that no errors come back; the data itself is not looked at, so a wrong value has to be caught by
// another test.
test.each(['employee', 'manager', 'limited'])(
  'every question of the app gets a whole answer for %s',
  async person => {
    // The moment given is 12:00 at +02:00 on the day the variables ask about, so it lies inside
    // span, day and week. Resetting comes before signing in, so that the session belongs to the
    // fresh state.
    sandbox.reset(new Date('2026-05-20T10:00:00Z'))
    const somebody = await signIn(sandbox.url, person)
    const refusals: string[] = []
    for (const [document, variables] of QUESTIONS) {
      const { errors = [] } = await somebody.graphql(document, variables)
      // Messages are gathered instead of failing at the first one, so a single run shows all that
      // is refused. Comparing with an empty list then prints the messages themselves and not just
      // their number.
      refusals.push(...errors.map(({ message }) => message))
    }
    expect(refusals).toEqual([])
  },
)

test('resolvers answer fields that the schema has, those of the example to copy included', () => {
  // The example is appended by hand to the loaded domains, and its schema additions go into the
  // schema below as well. Without them its own new fields would be reported as unknown.
  const domains = [...loadDomains().domains, badges]
  const schema = readSchema(domains.flatMap(({ schemaAdditions = [] }) => schemaAdditions))
  const unasked = Object.entries(mergeResolvers(domains)).flatMap(([name, fields]) => {
    const type = schema.getType(name)
    // A name that the schema lacks, or that is not an object type, gets no known fields, so
    // whatever is resolved under it is reported. Resolvers { Foo: { bar } } without a type Foo
    // give 'Foo.bar'.
    const known = isObjectType(type) ? type.getFields() : {}
    return Object.keys(fields)
      .filter(field => !known[field])
      .map(field => `${name}.${field}`)
  })
  // Field names are listed in full as type and field, so a misspelt resolver can be found from the
  // failure alone.
  expect(unasked).toEqual([])
})
