import { found } from '../../core/answer'
import type { Domain } from '../../core/domain'

/** Keys of services that the sandbox has no account with: their users have to live with a key that opens nothing. */
const CONSTANTS: Record<string, string> = {
  public_stripe_api_key: 'sandbox',
  public_mobile_google_maps_api_key: 'sandbox',
}

const CURRENCIES = {
  EUR: 'Euro',
  BRL: 'Brazilian real',
  GBP: 'Pound sterling',
  JPY: 'Japanese yen',
  MXN: 'Mexican peso',
  USD: 'US dollar',
}

export const domain: Domain = {
  routes: {
    'GET /constants/:id': ({ params }) => {
      const id = params.text('id') ?? ''
      return { id, value: found(CONSTANTS[id], 'constant') }
    },
    'GET /currencies': () => Object.entries(CURRENCIES).map(([iso_code, name]) => ({ iso_code, name })),
  },
}
