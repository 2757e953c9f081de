export {
  getAccessId,
  getBecomeAccessId,
  removeAccessId,
  removeBecomeAccessId,
  setAccessId,
  setBecomeAccessId,
} from './accessIds'
export { getDemoFlag, getDemoParams, setDemoFlag, setDemoParams } from './demo'
export {
  fastStorage,
  type FastStorageKey,
  fastStorageKeyExists,
  getFastStorageItem,
  setFastStorageItem,
} from './fastStorage'
export { getFeatureFlags, setFeatureFlags, type StoredFeatureFlag } from './featureFlags'
export { addNewFilterUsed, FILTER_COUNT_THRESHOLD, getFiltersUsage } from './filters'
export {
  enableProductTools,
  getNotificationsDialogs,
  getOpenedNotification,
  getRotateModalShown,
  getTimeSettingsOpened,
  getWalletSplashTs,
  setNotificationsDialogs,
  setOpenedNotification,
  setRotateModalShown,
  setTimeSettingsOpened,
  setWalletSplashTs,
  useProductToolsEnabled,
} from './hints'
export { inTurn } from './inTurn'
export { setStorageOwner } from './owner'
export {
  deleteItemFromAsyncStorage,
  getBooleanFromSecureStore,
  getFromAsyncStorage,
  getJSONFromAsyncStorage,
  setBooleanWithSecureStore,
  setItemWithAsyncStorage,
  setJSONWithAsyncStorage,
} from './primitives'
export {
  getClockInReminders,
  setClockInReminders,
  shouldFetchForReminders,
  type ClockInReminder,
  type Weekday,
} from './reminders'
export { removeUserStorage } from './removeUserStorage'
export {
  getInteractions,
  getReviewPerformed,
  increaseInteractions,
  ReviewResponse,
  setReviewPerformed,
  setReviewResponse,
} from './review'
export {
  cleanCurrentCompany,
  clearGooglePlacesApiKey,
  getBackendAuthFlag,
  getGooglePlacesApiKey,
  getQuorvelleCookies,
  removeQuorvelleCookies,
  saveAvailableCards,
  saveCurrentCompany,
  saveExtensionEnv,
  setBackendAuthFlag,
  setGooglePlacesApiKey,
  setQuorvelleCookies,
  type SessionCookies,
} from './session'
export {
  getCredentials,
  removeBecomeCredentials,
  removeCredentials,
  saveCredentials,
  type Credentials,
} from './tokens'
export {
  deleteAppUpdateIntent,
  getAppUpdateIntent,
  setAppUpdateIntent,
  type AppUpdateIntent,
} from './updateIntent'
export {
  deleteUserCredentials,
  getBiometricAnnouncement,
  getBiometricAuthActivation,
  getPassword,
  getUserCredentials,
  getUserEmail,
  saveBiometricAnnouncement,
  saveBiometricAuthActivation,
  saveUserCredentials,
  type UserCredentials,
} from './userCredentials'
