/*
 * Serves the constants that the app asks for by name and the list of currencies. A constant comes
 * from a fixed record and passes through found, which deals with a name that is not there. The
 * currency list passes through translate together with the call.
 */
import type { ConstantModel, CurrencyModel } from '@/data/stores/constants'
import type { AppRecord } from '../../core/appRecord'
import { found } from '../../core/answer'
import type { Domain } from '../../core/domain'
import { translate } from '../../core/texts'

/** Keys of services that the sandbox has no account with: their users have to live with a key that opens nothing. */
const CONSTANTS: Record<string, string> = {
  public_stripe_api_key: 'sandbox',
  public_mobile_google_maps_api_key: 'sandbox',
}

/**
 * Names are written in English here; translate gets the whole list on each request.
 */
const CURRENCIES = [
  { iso_code: 'EUR', name: 'Euro', symbol: '€' },
  { iso_code: 'BRL', name: 'Brazilian real', symbol: 'R$' },
  { iso_code: 'GBP', name: 'Pound sterling', symbol: '£' },
  { iso_code: 'JPY', name: 'Japanese yen', symbol: '¥' },
  { iso_code: 'MXN', name: 'Mexican peso', symbol: 'MX$' },
  { iso_code: 'USD', name: 'US dollar', symbol: '$' },
] satisfies AppRecord<CurrencyModel>[]

export const domain: Domain = {
  routes: {
    'GET /constants/:id': ({ params }) => {
      const id = params.text('id') ?? ''
      return { id, value: found(CONSTANTS[id], 'constant') } satisfies AppRecord<ConstantModel>
    },
    'GET /currencies': call => translate(call, CURRENCIES),
  },
}
