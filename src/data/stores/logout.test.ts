/*
 * Checks when the shared stores lose their records. Each store is put into one of two groups:
 * those emptied by the logout itself, and those that keep their records until somebody else signs
 * in. The test fills all of them with one record, logs out, then signs in the same person and
 * finally another. The order matters, since the second group has to outlast the first two steps.
 */
import { resetAllSingletonCollections, takeOverStores } from '@/core/state'
import { contextlessPermissionsStore, featureStore, policyAuthorizationsStore } from '@/data/rights'

import { approvalsStore } from './approvals'
import * as attendance from './attendance'
import { communitiesGroupStore } from './communities'
import { constantStore, currencyStore } from './constants'
import { contractVersionStore, taxResidencesStore } from './contracts'
import { documentStore, folderStore } from './documents'
import { categoryStore, expensableStore } from './expenses'
import { notifierStore, userPreferencesStore } from './notifications'
import { accessStore, companyStore, employeeStore, legalEntityStore, membershipStore } from './people'
import * as planning from './planning'
import { settingsStore } from './settings'
import * as surveys from './surveys'
import * as timeoff from './timeoff'

/**
 * The little that the test needs of a store, so that stores of different records fit into one
 * list.
 */
interface Store {
  readonly length: number
  add(records: object): unknown
}

/** What belongs to a session. The two stores of the NPS poll live with their feature. */
const ofTheSession: (() => Store)[] = [
  accessStore,
  () => timeoff.allowanceStatsStore,
  timeoff.allowanceStore,
  approvalsStore,
  timeoff.calendarEventStore,
  attendance.calendarStore,
  communitiesGroupStore,
  constantStore,
  contractVersionStore,
  currencyStore,
  documentStore,
  employeeStore,
  featureStore,
  folderStore,
  timeoff.leaveStore,
  timeoff.leaveTypeStore,
  membershipStore,
  notifierStore,
  attendance.periodStore,
  timeoff.policyTimelineStore,
  attendance.presenceStore,
  attendance.scheduleDistributionStore,
  settingsStore,
  planning.shiftsStore,
  attendance.workScheduleStore,
  attendance.breakSettingStore,
  attendance.employeesSettingStore,
  attendance.overtimeRequestStore,
  surveys.competencyStore,
  surveys.competencyOptionsStore,
  surveys.enpsStore,
  categoryStore,
  expensableStore,
  userPreferencesStore,
  surveys.performanceReviewStore,
  surveys.questionGroupStore,
  planning.employeesPermissionsStore,
  planning.leavesStore,
  planning.planningVersionsStore,
  planning.restDaysStore,
  planning.shiftConflictsStore,
  attendance.shiftStore,
  surveys.groupStore,
  surveys.surveyStore,
]

/** What may still be read right after a logout, but not by the next person. */
const ofThePerson: (() => Store)[] = [
  companyStore,
  contextlessPermissionsStore,
  legalEntityStore,
  policyAuthorizationsStore,
  taxResidencesStore,
]

/**
 * The set holds the different lengths, so a single number means that all stores agree. One store
 * left full among empty ones would give 0 and 1. Each store is fetched anew for every count.
 */
const sizes = (stores: (() => Store)[]) => new Set(stores.map(store => store().length))

test('a logout takes the session’s records, the next person’s sign-in the rest', async () => {
  // Makes 1001 the owner before anything is added, so that the later sign-in with the same number
  // is a return and not a change of person.
  await takeOverStores(1001)
  for (const store of [...ofTheSession, ...ofThePerson]) store().add({ id: 1, iso_code: 'EUR' })
  expect(sizes([...ofTheSession, ...ofThePerson])).toEqual(new Set([1]))

  await resetAllSingletonCollections()
  // Only the session's stores are empty now; the person's still hold their record.
  expect([sizes(ofTheSession), sizes(ofThePerson)]).toEqual([new Set([0]), new Set([1])])
  await takeOverStores(1001)
  // The same person is back, so nothing is taken away.
  expect(sizes(ofThePerson)).toEqual(new Set([1]))
  await takeOverStores(1002)
  // 1002 is somebody else, and only now does the second group go.
  expect(sizes(ofThePerson)).toEqual(new Set([0]))
})
