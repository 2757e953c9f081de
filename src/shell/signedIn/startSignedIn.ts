import { assignAmplitudeGroup } from '@/core/analytics'
import { setupI18n } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { notificationsDialogsStore } from '@/core/permissions'
import { addSessionInfoToSentryScope, setupAmplitudeRuntime, setupDatadogUser } from '@/session/identities'
import { enableAllNotificationsFromStoredReminders } from '@/session/reminders'
import { takeOverStores } from '@/core/state'
import { saveCurrentCompany } from '@/core/storage'
import { fetchAttendanceEmployeeSettings } from '@/data/availability'
import {
  fetchBootstrap,
  getCurrentAccessId,
  getCurrentAccessLocale,
  getCurrentEmployee,
} from '@/data/context'
import { setGraphQLClientLink } from '@/data/graphql'
import { contextlessPermissionsStore, editableFeatureFlagsStore, featureStore } from '@/data/rights'
import { contractVersionStore } from '@/data/stores/contracts'
import { accessStore, companyStore, employeeStore } from '@/data/stores/people'
import { settingsStore } from '@/data/stores/settings'
import { biometricAuthStore } from '@/modules/auth'
import { tasksStore } from '@/orlim/stores/tasksStore'

import type { Ask } from '../start/askPlatform'

/** The platform's session works on one company at a time: the one of the signed-in access. */
async function selectCompany(ask: Ask) {
  await ask(() => companyStore().fetch())
  const companyIds = companyStore().models.map(({ id }) => String(id))
  const { current } = companyStore()
  await ask(() => current.rpc('select_current'))
  if (current.id) await saveCurrentCompany(current.id)
  assignAmplitudeGroup('company', companyIds)
}

/** The platform pushes to the address in this record, and the settings' switches lie in it. */
function setupSettings() {
  if (settingsStore().current) return
  settingsStore()
    .create({})
    .catch((error: unknown) => ErrorLogger.trackError(error, { hint: 'Creating the mobile settings' }))
}

/** Everything that the signed-in screens rely on, in the order in which each step needs the ones before. */
export async function startSignedIn(ask: Ask): Promise<void> {
  await setGraphQLClientLink()
  await ask(fetchBootstrap)
  await takeOverStores(getCurrentAccessId())
  await Promise.all([
    ask(() => featureStore().fetch()),
    ask(() => settingsStore().fetch()),
    ask(() => contextlessPermissionsStore().fetch()),
    ask(() => accessStore().fetchCurrent()),
    ask(() => employeeStore().fetchCurrent()),
    ask(() => contractVersionStore().fetchCurrent()),
    ask(fetchAttendanceEmployeeSettings),
  ])
  await selectCompany(ask)
  await editableFeatureFlagsStore().initialize()
  await setupI18n(getCurrentAccessLocale())
  await notificationsDialogsStore().init()
  void enableAllNotificationsFromStoredReminders()
  setupSettings()
  addSessionInfoToSentryScope()
  setupDatadogUser()
  void setupAmplitudeRuntime({ loggedIn: true })
  await biometricAuthStore().init()
  tasksStore().setWelcomeAccess(getCurrentEmployee()?.hasRegularAccess === false)
}
