import { observable } from 'mobx'

/** What the demo link carried: the demo server's addresses, and whatever else it set. */
export type DemoParams = Record<string, string>

/**
 * Demo mode as everybody may read it. It lies this low because the environment, the device storage and many
 * screens depend on it; only the demo store of the session changes it.
 */
export const demoState = observable(
  {
    enabled: false,
    demoParams: {} as DemoParams,
    scannerEnabled: false,
    demoBannerVisible: true,
  },
  {},
  { deep: false },
)
