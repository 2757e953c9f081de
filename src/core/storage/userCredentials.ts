/*
 * Keeps the email, the password and three flags around biometric sign-in in the secure store, each
 * under a key of its own. The pair is written and read one value after the other, so it never
 * changes as a unit. Saving a pair also clears the doubt about it, and deleting it takes the doubt
 * and the activation along.
 */
import {
  deleteItemFromStore,
  getBooleanFromSecureStore,
  getFromSecureStore,
  setBooleanWithSecureStore,
  setItemWithSecureStore,
} from './primitives'

/** What biometric sign-in types for the person. It outlives a session that ended by itself. */
export interface UserCredentials {
  /**
   * Each half is read by itself, so one can be null while the other is there.
   */
  user: string | null
  password: string | null
}

const EMAIL = 'user_email'
const PASSWORD = 'user_password'
const IS_IN_DOUBT = 'user_in_doubt'
const ACTIVATION = 'biometric_auth_activation'
const ANNOUNCEMENT = 'biometric_announcement'

export async function saveUserCredentials(email: string, password: string): Promise<void> {
  await setItemWithSecureStore(EMAIL, email)
  await setItemWithSecureStore(PASSWORD, password)
  // The doubt goes last, so it still stands while the new pair is only half written.
  await deleteItemFromStore(IS_IN_DOUBT)
}

export const getUserEmail = () => getFromSecureStore(EMAIL, false)

export const getPassword = () => getFromSecureStore(PASSWORD, false)

export const getUserCredentials = async (): Promise<UserCredentials> => ({
  user: await getUserEmail(),
  password: await getPassword(),
})

/**
 * The announcement flag is not deleted here and outlives the credentials.
 */
export async function deleteUserCredentials(): Promise<void> {
  await deleteItemFromStore(EMAIL)
  await deleteItemFromStore(PASSWORD)
  await deleteItemFromStore(IS_IN_DOUBT)
  await deleteItemFromStore(ACTIVATION)
}

/** Whether somebody may have signed in since who is not the one whose credentials these are. */
export const areUserCredentialsInDoubt = () => getBooleanFromSecureStore(IS_IN_DOUBT)

export const saveDoubtOfUserCredentials = (isInDoubt: boolean) =>
  setBooleanWithSecureStore(IS_IN_DOUBT, isInDoubt)

export const getBiometricAuthActivation = () => getBooleanFromSecureStore(ACTIVATION)

export const saveBiometricAuthActivation = (isActive: boolean) =>
  setBooleanWithSecureStore(ACTIVATION, isActive)

export const getBiometricAnnouncement = () => getBooleanFromSecureStore(ANNOUNCEMENT)

export const saveBiometricAnnouncement = (wasShown: boolean) =>
  setBooleanWithSecureStore(ANNOUNCEMENT, wasShown)
