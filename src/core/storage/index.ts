export {
  getAccessId,
  getBecomeAccessId,
  removeBecomeAccessId,
  setAccessId,
  setBecomeAccessId,
} from './accessIds'
export { getOwnersOfCutChanges, setOwnersOfCutChanges } from './cutChange'
export { getDemoFlag, getDemoParams, setDemoFlag, setDemoParams } from './demo'
export {
  fastStorage,
  type FastStorageKey,
  fastStorageKeyExists,
  getFastStorageItem,
  phoneStorage,
  setFastStorageItem,
  setPhoneStorageItem,
} from './fastStorage'
export { getFeatureFlags, setFeatureFlags, type StoredFeatureFlag } from './featureFlags'
export { addNewFilterUsed, FILTER_COUNT_THRESHOLD, getFiltersUsage } from './filters'
export {
  enableProductTools,
  getNotificationsDialogs,
  getOpenedNotification,
  getRotateModalShown,
  getTimeSettingsOpened,
  setNotificationsDialogs,
  setOpenedNotification,
  setRotateModalShown,
  setTimeSettingsOpened,
  useProductToolsEnabled,
} from './hints'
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
export { getPushAddress, setPushAddress } from './pushAddress'
export {
  forgetFetchForReminders,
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
  changeFarewells,
  clearGooglePlacesApiKey,
  type Farewell,
  getFarewells,
  getGooglePlacesApiKey,
  getQuorvelleCookies,
  isSessionReplaced,
  leaveSession,
  removeQuorvelleCookies,
  saveCurrentCompany,
  saveExtensionEnv,
  setGooglePlacesApiKey,
  setQuorvelleCookies,
  type SessionCookies,
} from './session'
export { getCredentials, removeBecomeCredentials, saveCredentials, type Credentials } from './tokens'
export { deleteAppUpdateIntent, getAppUpdateIntent, setAppUpdateIntent } from './updateIntent'
export {
  areUserCredentialsInDoubt,
  deleteUserCredentials,
  getBiometricAnnouncement,
  getBiometricAuthActivation,
  getUserCredentials,
  getUserEmail,
  saveBiometricAnnouncement,
  saveBiometricAuthActivation,
  saveDoubtOfUserCredentials,
  saveUserCredentials,
} from './userCredentials'
