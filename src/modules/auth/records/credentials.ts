import {
  areUserCredentialsInDoubt,
  getUserEmail,
  saveDoubtOfUserCredentials,
  saveUserCredentials,
} from '@/core/storage'
import { getCurrentEmployee } from '@/data/context'

import { biometricAuthStore } from './biometricAuthStore'

interface Credentials {
  email: string
  password: string
}

/** Of somebody who still owes the second factor: until then they take nobody's place. */
let unproven: Credentials | undefined

const isOwner = async (email: string) => (await getUserEmail())?.toLowerCase() === email.toLowerCase()

/**
 * Keeps what somebody has signed in with, for their finger to send it the next time. A finger that opened somebody
 * else's account here opens none any more.
 */
export async function keepCredentials({ email, password }: Credentials): Promise<void> {
  unproven = undefined
  if (!(await isOwner(email))) await biometricAuthStore().forgetOwner()
  await saveUserCredentials(email, password)
}

/** The same for somebody whose second factor is asked for next. */
export async function holdCredentials(credentials: Credentials): Promise<void> {
  if (await isOwner(credentials.email)) await keepCredentials(credentials)
  unproven = credentials
}

/** The second factor was right. */
export async function proveCredentials(): Promise<void> {
  if (unproven) await keepCredentials(unproven)
}

/**
 * For a start, which knows from the platform who is signed in: nobody keeps the credentials of somebody else. Every request
 * to sign in leaves them in doubt until the password that went with it is kept: there may be none, or the app was closed.
 */
export async function settleOwner(): Promise<void> {
  if (!(await areUserCredentialsInDoubt())) return
  if (await isOwner(getCurrentEmployee()?.email ?? '')) await saveDoubtOfUserCredentials(false)
  else await biometricAuthStore().forgetOwner()
}
