import { inTime } from '@/core/hooks'
import { fetchBootstrap } from '@/data/context'

/**
 * Has the platform change the own access, and tells whether it did. Only the answer may be lost: then another look
 * at the access tells.
 */
export async function changeAccess(change: () => Promise<boolean>, isDone: () => boolean): Promise<boolean> {
  try {
    return await change()
  } catch (error) {
    const isKnown = await inTime(fetchBootstrap()).catch(() => false)
    if (isKnown && isDone()) return true
    throw error
  }
}
