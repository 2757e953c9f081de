import { Settings } from 'luxon'

import { initializeAmplitude } from '@/core/analytics'
import { demoState } from '@/core/config'
import { followTimeZone } from '@/core/dates'
import { i18n, initializeI18n } from '@/core/i18n'
import { initializeDatadog } from '@/core/logging'
import { demoStore } from '@/session'
import { setupAmplitudeRuntime, setupSentryInitialScope } from '@/session/identities'
import { setupUpdates } from '@/core/updates'
import { setGraphQLClientLink } from '@/data/graphql'
import { deleteSavedFiles } from '@/platform/files'

/** What has to be there before anything is drawn, in an order that later steps rely on. */
export async function loadData(): Promise<void> {
  followTimeZone() // before any screen that is drawn anew on a return
  void deleteSavedFiles().catch(() => {}) // what was read before; the next sign-out tries again
  await demoStore().init() // decides which platform everything below speaks to
  await setGraphQLClientLink()
  void initializeDatadog()
  setupSentryInitialScope()
  void initializeAmplitude({ optOut: demoState.enabled })
  void setupAmplitudeRuntime({ loggedIn: false })
  void initializeI18n()
  void setupUpdates()
  Settings.defaultLocale = i18n.locale
}
