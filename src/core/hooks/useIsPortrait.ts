import { useSyncExternalStore } from 'react'

import { orientation } from '@/platform/orientation'

/** How the device is held. An open keyboard, which makes the window wider than high, changes nothing. */
export const useIsPortrait = () => useSyncExternalStore(orientation.onChange, orientation.isPortrait)
