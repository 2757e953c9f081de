import { useEffect, useState } from 'react'

import {
  getBooleanFromSecureStore,
  getFromAsyncStorage,
  getFromSecureStore,
  getJSONFromSecureStore,
  setBooleanWithSecureStore,
  setItemWithAsyncStorage,
  setItemWithSecureStore,
  setJSONWithSecureStore,
} from './primitives'

const NOTIFICATIONS_DIALOGS = 'notifications_sections_dialog'
const PRODUCT_TOOLS = 'product_tools_enabled'
const OPENED_NOTIFICATION = 'opened_notification'
const REMINDER_TIME_SETTINGS = 'reminder_time_settings_opened'

/** When the invitation to allow notifications was last closed in each section of the app. */
export const getNotificationsDialogs = () =>
  getJSONFromSecureStore<Record<string, number | null>>(NOTIFICATIONS_DIALOGS)

export const setNotificationsDialogs = (shownAt: Record<string, number | null>) =>
  setJSONWithSecureStore(NOTIFICATIONS_DIALOGS, shownAt)

/** The identifier of the notification that was opened last, whoever was signed in then. */
export const getOpenedNotification = () => getFromAsyncStorage(OPENED_NOTIFICATION)

export const setOpenedNotification = (identifier: string) =>
  setItemWithAsyncStorage(OPENED_NOTIFICATION, identifier)

/** Whether this device's owner was once led to where reminders are allowed to come on time. */
export const getTimeSettingsOpened = async () => (await getFromAsyncStorage(REMINDER_TIME_SETTINGS)) !== null

export const setTimeSettingsOpened = () => setItemWithAsyncStorage(REMINDER_TIME_SETTINGS, 'true')

export const setRotateModalShown = (key: string, wasShown = true) => setBooleanWithSecureStore(key, wasShown)

export const getRotateModalShown = (key: string) => getBooleanFromSecureStore(key)

/** @spare */
export const setWalletSplashTs = (timestamp: number, id: string | number) =>
  setItemWithSecureStore(`wallet_splash${id}`, String(timestamp))

/** @spare */
export async function getWalletSplashTs(id: string | number): Promise<number | null> {
  const timestamp = await getFromSecureStore(`wallet_splash${id}`, false)
  return timestamp === null ? null : Number(timestamp)
}

export const enableProductTools = () => setBooleanWithSecureStore(PRODUCT_TOOLS, true)

/** Whether the product tools were ever opened on this device; false until that is known. */
export function useProductToolsEnabled(): boolean {
  const [isEnabled, setIsEnabled] = useState(false)
  useEffect(() => {
    void getBooleanFromSecureStore(PRODUCT_TOOLS).then(setIsEnabled)
  }, [])
  return isEnabled
}
