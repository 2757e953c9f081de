import { appInfo } from '@/platform/appInfo'

import { deleteItemFromStore, getJSONFromSecureStore, setJSONWithSecureStore } from './primitives'

/** Somebody was sent to the store to update; the next start tells whether they did. */
export interface AppUpdateIntent {
  appVersion: string | null
  updateType: 'optional' | 'mandatory'
}

const UPDATE_INTENT = 'app_version_update_intent'

export const setAppUpdateIntent = (updateType: AppUpdateIntent['updateType']) =>
  setJSONWithSecureStore(UPDATE_INTENT, { appVersion: appInfo.version, updateType } satisfies AppUpdateIntent)

export const getAppUpdateIntent = () => getJSONFromSecureStore<AppUpdateIntent>(UPDATE_INTENT)

export const deleteAppUpdateIntent = () => deleteItemFromStore(UPDATE_INTENT)
