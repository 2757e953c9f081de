import { type CountryCode, isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js'

interface Reachable {
  phoneNumber: string | null | undefined
  /** Where somebody lives, or else pays taxes: a number without a country code belongs there. */
  country: string | null | undefined
}

function toRegion(country: string): CountryCode | undefined {
  const region = country.toUpperCase().replace('UK', 'GB')
  return isSupportedCountry(region) ? region : undefined
}

/** The number by which the chat service knows somebody: country code and number, digits alone. */
export function getChatNumber({ phoneNumber, country }: Reachable): string | undefined {
  if (!phoneNumber || !country) return undefined
  const dialled = phoneNumber.replace(/^\D*00/, '+')
  const region = toRegion(country)
  const asWritten = parsePhoneNumberFromString(dialled, region)
  // Some leave only the plus away.
  const withPlus = parsePhoneNumberFromString(`+${dialled}`)
  const number = withPlus?.isValid() && withPlus.country === region ? withPlus : asWritten
  return number?.isPossible() ? `${number.countryCallingCode}${number.nationalNumber}` : undefined
}
