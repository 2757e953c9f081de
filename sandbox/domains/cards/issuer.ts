import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { Answer, found, refuse } from '../../core/answer'
import { open, type OpenCall, type Routes } from '../../core/domain'
import { defineState } from '../../core/platform'
import { newToken } from '../session/state'
import { cards } from './state'

interface Key {
  cardId: string
  /** The page that asked for it; a wallet's key has none. */
  nonce: string | null
  expires: number
}

/** The bank behind the cards: it alone knows their numbers, and shows them to pages that bring the right key. */
const issuer = defineState(() => ({
  /** Which card each nonce was given out for. One is gone once a key was made of it. */
  nonces: new Map<string, string>(),
  keys: new Map<string, Key>(),
}))

const now = ({ platform }: Pick<OpenCall, 'platform'>) => Math.floor(platform.now().getTime() / 1000)

/** Nothing when the nonce is unknown, another card's or used up. */
export function createKey(call: OpenCall, cardId: string, nonce: string | null) {
  const { nonces, keys } = issuer(call)
  if (nonce !== null && nonces.get(nonce) !== cardId) return undefined
  if (nonce !== null) nonces.delete(nonce)
  const secret = newToken()
  const created = now(call)
  const key = { cardId, nonce, expires: created + 3600 }
  keys.set(secret, key)
  return {
    id: `ephkey_${newToken()}`,
    associatedObjects: [{ id: cardId, type: 'issuing.card' }],
    created,
    expires: key.expires,
    livemode: false,
    objectName: 'ephemeral_key',
    secret,
  }
}

const findCard = (call: OpenCall) =>
  found(
    cards(call).all.find(({ external_id }) => external_id === call.body.text('issuingCard')),
    'card',
  )

/** The pages that ask have an origin of their own, to which browsers hand nothing that doesn't say so. */
const forAnyPage = (body: unknown, type = 'application/json; charset=utf-8') =>
  new Answer(200, Buffer.isBuffer(body) || typeof body === 'string' ? body : JSON.stringify(body), {
    headers: { 'Content-Type': type, 'Access-Control-Allow-Origin': '*' },
  })

const PROJECT = join(__dirname, '../../..')
const sendFile = (path: string, type: string) =>
  open(() => forAnyPage(readFileSync(join(PROJECT, path)), type))

const FONTS = '/issuer/files/fonts'

/** Below `/web`, as if they were three other hosts: the issuer's own, the one of files, and the one of fonts. */
export const issuerPages: Routes = {
  'GET /issuer/client.js': sendFile(
    'sandbox/domains/cards/issuerClient.js',
    'text/javascript; charset=utf-8',
  ),
  'GET /issuer/files/OCRAExtended/OCRAExtended.woff2': sendFile('assets/fonts/card-numbers.ttf', 'font/ttf'),
  [`GET ${FONTS}/inter.ttf`]: sendFile(
    'node_modules/@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf',
    'font/ttf',
  ),
  'GET /issuer/css2': open(({ origin }) =>
    forAnyPage(
      `@font-face{font-family:Inter;font-weight:500;font-display:swap;src:url(${origin}/web${FONTS}/inter.ttf)}`,
      'text/css; charset=utf-8',
    ),
  ),

  'POST /issuer/nonces': open(call => {
    const nonce = newToken()
    issuer(call).nonces.set(nonce, findCard(call).external_id)
    return forAnyPage({ nonce })
  }),

  'POST /issuer/cards': open(call => {
    const { id, external_id, last_4 } = findCard(call)
    const key = issuer(call).keys.get(call.body.text('ephemeralKeySecret') ?? '')
    const isRight =
      key?.cardId === external_id && key.nonce === call.body.text('nonce') && key.expires > now(call)
    if (!isRight) return refuse(403, 'This key opens no such card')
    const details: Record<string, string> = {
      number: `400000123456${last_4 ?? '0000'}`,
      cvc: String(100 + ((id * 37) % 900)),
      'pin.number': String(1000 + ((id * 7919) % 9000)),
    }
    const asked = call.body.texts('expand') ?? []
    return forAnyPage(Object.fromEntries(asked.map(name => [name, details[name]])))
  }),

  /** A till: somebody pays an amount in cents with the card. */
  'POST /issuer/payments': open(call => {
    const limit = findCard(call).card_limit
    if (limit) {
      limit.spent_during_current_period += call.body.number('amount') ?? 0
      const left = limit.limit_for_current_period - limit.spent_during_current_period
      limit.remaining_for_current_period = Math.max(left, 0)
    }
    return forAnyPage({})
  }),
}
