/*
 * Has the address asked again whenever NetInfo reports a change of connection.
 */
import NetInfo from '@react-native-community/netinfo'

import { createReachability } from './createReachability'
import type { Reachability } from './types'

export const reachability: Reachability = createReachability(listener => NetInfo.addEventListener(listener))
