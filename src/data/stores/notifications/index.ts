export { dropInboxRequests, refreshInboxRequests } from './inboxRequests'
export { notifierStore, type NotifierAttributes } from './notifiers'
export { userPreferencesStore, type UserPreferenceAttributes } from './userPreferences'
