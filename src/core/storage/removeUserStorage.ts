import { removeAccessId, removeBecomeAccessId } from './accessIds'
import { deleteItemFromAsyncStorage, deleteItemFromStore } from './primitives'
import {
  cleanCurrentCompany,
  removeAvailableCards,
  removeExtensionEnv,
  removeQuorvelleCookies,
  saveAvailableCards,
} from './session'
import { removeBecomeCredentials, removeCredentials } from './tokens'

/**
 * Clears what belongs to a signed-in session, step by step; one that fails is reported and the next one runs.
 * What the person comes back to stays: the saved sign-in, reminders, filters and hints.
 */
export async function removeUserStorage(): Promise<void> {
  await removeBecomeAccessId() // first: whoever signs in next would act as that person, if the app is closed meanwhile
  await removeQuorvelleCookies()
  await removeCredentials()
  await removeBecomeCredentials()
  await saveAvailableCards(false) // so that a reader finds "none" even where the deletion below fails
  await cleanCurrentCompany()
  await removeExtensionEnv()
  await deleteItemFromStore('notifications_sections_dialog')
  await removeAvailableCards()
  await deleteItemFromAsyncStorage('feature_flags')
  await removeAccessId()
}
