import { setTimeout as wait } from 'node:timers/promises'
import { refuse, refuseFields } from '../../core/answer'
import type { Call } from '../../core/domain'
import { day, localNow } from '../../core/dates'
import { isUploadedFile } from '../../core/fields'
import { writeSample } from '../files/samples'
import { storeFile } from '../files/state'
import type { Expensable } from './records'
import { expenses, presentSigned } from './state'

const SLOW = 12_000
const SIGNED_AFTER = 60_000

/** A receipt's name decides what a machine makes of it: these words can be combined, and without any it reads everything. */
const says = (word: 'unreadable' | 'blank' | 'part' | 'slow' | 'later', names: readonly string[]) =>
  names.some(name => name.toLowerCase().includes(word))

const namesOf = (call: Call, list: string) =>
  (call.body.list(list) ?? []).filter(isUploadedFile).map(({ filename }) => filename)

/** "Taxi USD 50.png" is over fifty dollars; a name without a sum is over what a good lunch costs. */
function totalOf(names: readonly string[]) {
  const [, currency = 'EUR', sum = '42.35'] =
    /\b(BRL|CHF|EUR|GBP|JPY|MXN|USD) (\d+(?:\.\d\d)?)\b/.exec(names.join()) ?? []
  return { currency, amount: Math.round(Number(sum) * 100) }
}

/** Refuses a receipt before anything has been made of it. */
export async function look(call: Call) {
  const names = namesOf(call, 'files')
  if (says('slow', names)) await wait(SLOW, undefined, { ref: false })
  if (names.length === 0 || says('unreadable', names)) refuse(422, 'There is nothing to read')
}

/** Fills in what the expense doesn't say yet. */
export function readReceipt(call: Call, { details }: Expensable) {
  const names = namesOf(call, 'files')
  if (says('blank', names)) return
  const total = totalOf(names)
  const base = Math.round(total.amount / 1.21)
  if (!details.amount) Object.assign(details, total) // neither means anything without the other
  const date = { effective_on: day(localNow(call)) }
  const rest = {
    merchant_name: 'Panadería Central',
    user_merchant: 'Panadería Central',
    merchant_tin: 'B12345678',
    category: 'meals',
    document_number: 'F-2041',
    document_type: 'ticket',
    taxes: [{ base_amount: base, percentage: 0.21, amount: total.amount - base }],
  } satisfies Expensable['details']
  for (const [name, value] of Object.entries(says('part', names) ? date : { ...rest, ...date })) {
    const known: unknown = Reflect.get(details, name)
    if (!known || (Array.isArray(known) && known.length === 0)) Object.assign(details, { [name]: value })
  }
}

/** Makes one document of several pictures. Some take a minute until they are signed. */
export function sign(call: Call) {
  const images = (call.body.list('images') ?? []).filter(isUploadedFile)
  if (images.length === 0) return refuseFields({ images: ['are missing'] })
  const isLate = says('later', namesOf(call, 'images'))
  const paper = writeSample('Signed.pdf', `${images.length} receipts, signed`)
  const { id } = expenses(call).signed.add({
    file_id: storeFile(call, paper).id,
    image_ids: images.map(image => storeFile(call, image).id),
    signed_for_organization: call.body.text('signed_for_organization') ?? '',
    ready_at: call.platform.now().getTime() + (isLate ? SIGNED_AFTER : 0),
  })
  return presentSigned(call, id)
}
