import { fetchBootstrap } from '@/data/context'
import { mayHaveArrived } from '@/data/http'

/**
 * Has the platform change the own access, and tells whether it did. Only the answer may be lost: then another look
 * at the access tells.
 */
export async function changeAccess(change: () => Promise<boolean>, isDone: () => boolean): Promise<boolean> {
  try {
    return await change()
  } catch (error) {
    if (!mayHaveArrived(error)) throw error
    const isKnown = await fetchBootstrap().catch(() => false)
    if (isKnown && isDone()) return true
    throw error
  }
}
