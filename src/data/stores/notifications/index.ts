export { NotifierModel, notifierStore } from './notifiers'
export { UserPreferenceModel, userPreferencesStore } from './userPreferences'
