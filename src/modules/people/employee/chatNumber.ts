import { parsePhoneNumber } from './phoneNumbers'

interface Reachable {
  phoneNumber: string | null | undefined
  /** Where somebody lives, or else pays taxes: a number without a country code belongs there. */
  country: string | null | undefined
}

/** The number by which the chat service knows somebody: country code and number, digits alone. */
export function getChatNumber({ phoneNumber, country }: Reachable): string | undefined {
  if (!phoneNumber || !country) return undefined
  const number = parsePhoneNumber(phoneNumber, country === 'uk' ? 'gb' : country)
  return number && number.callingCode + number.nationalNumber
}
