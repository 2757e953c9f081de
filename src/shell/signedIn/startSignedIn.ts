import { assignAmplitudeGroup } from '@/core/analytics'
import { setupI18n } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { notificationsDialogsStore } from '@/core/permissions'
import { addSessionInfoToSentryScope, setupAmplitudeRuntime, setupDatadogUser } from '@/session/identities'
import { registerAllowedPhone } from '@/session/push'
import { enableAllNotificationsFromStoredReminders } from '@/session/reminders'
import { pause } from '@/core/network'
import { takeOverStores } from '@/core/state'
import { saveCurrentCompany } from '@/core/storage'
import { fetchAttendanceEmployeeSettings } from '@/data/availability'
import {
  fetchBootstrap,
  getCurrentAccessId,
  getCurrentAccessLocale,
  getCurrentEmployee,
} from '@/data/context'
import { graphqlClient, setGraphQLClientLink } from '@/data/graphql'
import { TabConfigurationDocument } from '@/data/graphql/generated/operations/TabConfiguration'
import { contextlessPermissionsStore, editableFeatureFlagsStore, featureStore } from '@/data/rights'
import { contractVersionStore } from '@/data/stores/contracts'
import { accessStore, companyStore, employeeStore } from '@/data/stores/people'
import { settingsStore } from '@/data/stores/settings'
import { biometricAuthStore, settleOwner } from '@/modules/auth'
import { askHomeAhead } from '@/modules/home'
import { tasksStore } from '@/orlim/stores/tasksStore'

import type { Ask } from '../start/askPlatform'
import { askTabsAhead } from '../tabs/configTabs'

/** What the signed-in screens read from the stores. */
const fetchRecords = (ask: Ask) =>
  Promise.all([
    ask(() => featureStore().fetch()),
    ask(() => settingsStore().fetch({ keepEdits: true })),
    ask(() => contextlessPermissionsStore().fetch()),
    ask(() => accessStore().fetchCurrent()),
    ask(() => employeeStore().fetchCurrent()),
    ask(() => contractVersionStore().fetchCurrent()),
    ask(fetchAttendanceEmployeeSettings),
  ])

/** Asks for what tabs and home screen show. Whatever fails here is asked for again by them. */
async function askAhead() {
  const accessId = getCurrentAccessId()
  if (!accessId) return
  const { data } = await graphqlClient.query({ query: TabConfigurationDocument, variables: { accessId } })
  if (data) await Promise.all([askTabsAhead(data), askHomeAhead()])
}

/**
 * The platform's session works on one company at a time: the one of the signed-in access. As a rule it does so
 * already, and more can be asked for meanwhile. Otherwise all that was asked before may be about the other company.
 */
async function selectCompany(ask: Ask) {
  const { current, selected } = companyStore()
  const selection = ask(() => current.rpc('select_current'))
  if (current === selected) void askAhead().catch(() => {})
  await selection
  if (current !== selected) {
    await Promise.all([
      fetchRecords(ask),
      // Whoever shows the tabs asks again when this fails.
      graphqlClient.refetchQueries({ include: [TabConfigurationDocument] }).catch(() => undefined),
    ])
  }
  if (current.id) await saveCurrentCompany(current.id)
  assignAmplitudeGroup(
    'company',
    companyStore().models.map(({ id }) => String(id)),
  )
}

/** The platform pushes to the address in this record, and the settings' switches lie in it. */
async function setupSettings() {
  try {
    if (!settingsStore().current) await settingsStore().create({})
    await registerAllowedPhone()
  } catch (error) {
    ErrorLogger.trackError(error, { hint: 'Creating the mobile settings' })
  }
}

/**
 * For whoever has been out of reach: nothing else asks for these while the app runs, and rights and features may have
 * changed. What fails stays as it was.
 */
export async function renewSignedIn(): Promise<void> {
  try {
    await fetchRecords(question => question())
    await editableFeatureFlagsStore().initialize()
    await setupSettings()
  } catch {
    // Nobody waits for it.
  }
}

/**
 * Everything that the signed-in screens rely on. Questions leave in this order, but wait only for answers that they
 * need: on a bad line, each wait can be felt.
 */
export async function startSignedIn(ask: Ask): Promise<void> {
  await setGraphQLClientLink()
  const context = ask(fetchBootstrap)
  if (!getCurrentAccessId()) await context // somebody has just signed in; otherwise this start has asked already
  await takeOverStores(getCurrentAccessId())
  const records = fetchRecords(ask)
  const companies = ask(() => pause(0).then(() => companyStore().fetch())) // leaves after the others
  await Promise.all([context, records, companies])
  await selectCompany(ask)
  await editableFeatureFlagsStore().initialize() // by then the flags are those of the chosen company
  await setupI18n(getCurrentAccessLocale())
  await notificationsDialogsStore().init()
  void enableAllNotificationsFromStoredReminders({ isStart: true })
  void setupSettings()
  addSessionInfoToSentryScope()
  setupDatadogUser()
  void setupAmplitudeRuntime({ loggedIn: true })
  await settleOwner()
  await biometricAuthStore().init()
  tasksStore().setWelcomeAccess(getCurrentEmployee()?.hasRegularAccess === false)
}
