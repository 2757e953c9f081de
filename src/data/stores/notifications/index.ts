export { NotifierModel, notifierStore, type NotifierAttributes } from './notifiers'
export { UserPreferenceModel, userPreferencesStore, type UserPreferenceAttributes } from './userPreferences'
