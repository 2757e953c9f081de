/*
 * Checks whose credentials are left, and whether the finger still counts, after somebody signs in
 * on a phone that Ana's finger opened. Each row starts with her credentials stored, the activation
 * on and a request sent, runs one sign-in and compares what is stored with what `kept` describes.
 */
import {
  areUserCredentialsInDoubt,
  deleteUserCredentials,
  getBiometricAuthActivation,
  getUserCredentials,
  saveBiometricAuthActivation,
  saveDoubtOfUserCredentials,
  saveUserCredentials,
} from '@/core/storage'
import { getCurrentEmployee } from '@/data/context'

import { holdCredentials, keepCredentials, proveCredentials, settleOwner } from './credentials'

jest.mock('@/data/context', () => ({ getCurrentEmployee: jest.fn() }))

const ana = { email: 'ana@quorvelle.test', password: 'hers' }
const leo = { email: 'leo@quorvelle.test', password: 'his' }
/** As every request to sign in does. */
const send = () => saveDoubtOfUserCredentials(true)
/**
 * For the owner, holding stores the credentials at once, and the request then puts them in doubt;
 * proving stores them a second time, which ends the doubt.
 */
const giveSecondFactor = async (credentials: typeof ana) => {
  await holdCredentials(credentials)
  await send()
  await proveCredentials()
}
const comeFromElsewhere = (email?: string) => {
  jest.mocked(getCurrentEmployee).mockReturnValue(email ? ({ email } as never) : undefined)
  return settleOwner()
}
const kept = (user: string | null, password: string | null, finger: boolean, isInDoubt = false) => ({
  user,
  password,
  finger,
  isInDoubt,
})

// In the third row Leo's credentials are held in memory only, so Ana's stay and the doubt raised
// by the request remains. The capital in 'Ana@' must not matter, as isOwner compares in lower
// case.
test.each([
  ['herself', () => keepCredentials({ ...ana, password: 'new' }), kept(ana.email, 'new', true)],
  ['somebody else', () => keepCredentials(leo), kept(leo.email, 'his', false)],
  [
    'nobody, as the second factor never came',
    () => holdCredentials(leo),
    kept(ana.email, 'hers', true, true),
  ],
  ['herself, with a second factor', () => giveSecondFactor(ana), kept(ana.email, 'hers', true)],
  ['somebody else, with a second factor', () => giveSecondFactor(leo), kept(leo.email, 'his', false)],
  ['herself, from elsewhere', () => comeFromElsewhere('Ana@quorvelle.test'), kept(ana.email, 'hers', true)],
  ['somebody else, from elsewhere', () => comeFromElsewhere(leo.email), kept(null, null, false)],
  ['nobody knows who, from elsewhere', () => comeFromElsewhere(), kept(null, null, false)],
])('where Ana’s finger opened the phone, there signs in %s', async (_who, signIn, result) => {
  await deleteUserCredentials()
  await saveUserCredentials(ana.email, ana.password)
  await saveBiometricAuthActivation(true)
  // Comes after the saving, which ends any doubt; without doubt settleOwner returns before it
  // compares anybody.
  await send()
  await signIn()
  expect({
    ...(await getUserCredentials()),
    finger: await getBiometricAuthActivation(),
    isInDoubt: await areUserCredentialsInDoubt(),
  }).toEqual(result)
})
