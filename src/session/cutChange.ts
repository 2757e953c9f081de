import { getOwnersOfCutChanges, setOwnersOfCutChanges } from '@/core/storage'
import { getCurrentAccessId, getCurrentEmployee } from '@/data/context'

/** The address is the same in each of somebody's companies, and a sign-in may lead to another one than before. */
const whoIsThere = () => getCurrentEmployee()?.email ?? String(getCurrentAccessId())

/**
 * Called when the platform has ended a session over something that was being saved. What the form says about that goes with
 * the form, and may never be seen.
 */
export const noteCutChange = async (): Promise<void> =>
  setOwnersOfCutChanges([whoIsThere(), ...(await getOwnersOfCutChanges())])

/** Whether whoever is there now has yet to hear that something may not be saved. They are told once. */
export async function takeCutChange(): Promise<boolean> {
  const owners = await getOwnersOfCutChanges()
  const others = owners.filter(owner => owner !== whoIsThere())
  if (others.length < owners.length) await setOwnersOfCutChanges(others)
  return others.length < owners.length
}
