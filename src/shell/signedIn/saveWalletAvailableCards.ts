import type { getCurrentEmployee } from '@/data/context'

/** Other systems offer company cards in their wallet before the app is open, and read there who has any. Android doesn't. */
export async function saveWalletAvailableCards(
  _employee: ReturnType<typeof getCurrentEmployee>,
): Promise<void> {}
