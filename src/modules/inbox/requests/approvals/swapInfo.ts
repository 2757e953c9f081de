import { readRubyObj } from '@/modules/documents'

/** What a swap's approval says about the swap. A detail that is missing or has no value is left out. */
export function swapInfo(blocks: readonly string[] = []) {
  const details = blocks.map(readRubyObj)
  const idOf = (key: string) => {
    const id = Number(details.find(detail => detail.key === key)?.value ?? Number.NaN)
    return Number.isInteger(id) ? id : undefined
  }
  return {
    swapShiftId: idOf('swap-shift-id'),
    /** Who asks. */
    swapShiftCurrentAccess: idOf('current-shift-access-id'),
    /** Whose shift is asked for. */
    swapShiftRequestedAccess: idOf('requested-shift-access-id'),
  }
}
