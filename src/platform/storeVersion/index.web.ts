/*
 * Takes the version from the browser device's state, without any request.
 */
import { getDevice } from '../device/browserDevice'
import type { StoreVersion } from './types'

export const storeVersion: StoreVersion = { getLatest: async () => getDevice().storeVersion }
