/*
 * Answers three routes passed through open: a fixed name, a fixed status for liveness, and the app
 * version rows from platform state. A null minimum, as for ios, stands for no version being named,
 * not for version zero.
 */
import type { AppVersionControlModel } from '@/data/stores/appVersion'
import type { AppRecord } from '../../core/appRecord'
import { open, type Domain } from '../../core/domain'
import { defineState } from '../../core/platform'

/** Which versions of the app the platform still takes, for each operating system. */
const appVersions = defineState(
  () =>
    [
      { id: 1, operating_system: 'android', min_version: '0.1.0', min_suggested_version: '0.1.0' },
      { id: 2, operating_system: 'ios', min_version: null, min_suggested_version: null },
    ] satisfies AppRecord<AppVersionControlModel>[],
)

export const domain: Domain = {
  routes: {
    'GET /': open(() => ({ name: 'Quorvelle sandbox' })),
    'GET /livez': open(() => ({ status: 'ok' })),
    'GET /mobile/app_version_control': open(call => appVersions(call)),
  },
}
