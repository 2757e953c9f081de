import { requireSuccess } from '@/data/http'
import { ConstantModel } from '@/data/stores/constants'

/** What the cards' issuer knows this app by. It is no secret; null when the platform has none. */
export async function readPublishableKey(): Promise<string | null> {
  const constant = new ConstantModel({ id: 'public_stripe_api_key' })
  requireSuccess(await constant.fetch())
  return constant.value
}
