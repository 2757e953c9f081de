/**
 * Countries with their calling code, what a number begins with when it is dialled within the country ("-": nothing),
 * and how many digits the rest may have.
 */
const PLANS = `
ad 376 - 6 9|ae 971 0 8 9|al 355 0 8 9|ar 54 0 10 11|at 43 0 7 12|au 61 0 9 9|ba 387 0 8 9|bd 880 0 8 10|be 32 0 8 9
bg 359 0 7 9|bo 591 0 8 8|br 55 0 10 11|ca 1 1 10 10|ch 41 0 9 9|ci 225 - 10 10|cl 56 - 9 9|cm 237 - 9 9|cn 86 0 10 11
co 57 - 10 10|cr 506 - 8 8|cu 53 0 7 8|cy 357 - 8 8|cz 420 - 9 9|de 49 0 6 11|dk 45 - 8 8|do 1 1 10 10|dz 213 0 8 9
ec 593 0 8 9|ee 372 - 7 8|eg 20 0 9 10|es 34 - 9 9|fi 358 0 6 12|fr 33 0 9 9|gb 44 0 9 10|gh 233 0 9 9|gr 30 - 10 10
gt 502 - 8 8|hk 852 - 8 8|hn 504 - 8 8|hr 385 0 8 9|hu 36 06 8 9|id 62 0 8 12|ie 353 0 7 9|il 972 0 8 9|in 91 0 10 10
is 354 - 7 9|it 39 - 6 11|jp 81 0 9 10|ke 254 0 9 9|kr 82 0 8 10|li 423 - 7 9|lt 370 0 8 8|lu 352 - 6 11|lv 371 - 8 8
ma 212 0 9 9|mc 377 - 8 9|md 373 0 8 8|me 382 0 8 9|mk 389 0 8 8|mt 356 - 8 8|mx 52 - 10 10|my 60 0 8 10|ng 234 0 8 10
ni 505 - 8 8|nl 31 0 9 9|no 47 - 8 8|nz 64 0 8 10|pa 507 - 7 8|pe 51 0 8 9|ph 63 0 8 10|pk 92 0 9 10|pl 48 - 9 9
pr 1 1 10 10|pt 351 - 9 9|py 595 0 7 9|ro 40 0 9 9|rs 381 0 8 10|ru 7 8 10 10|se 46 0 7 10|sg 65 - 8 8|si 386 0 8 8
sk 421 0 9 9|sm 378 - 6 10|sn 221 - 9 9|sv 503 - 8 8|th 66 0 8 9|tn 216 - 8 8|tr 90 0 10 10|ua 380 0 9 9|us 1 1 10 10
uy 598 0 8 8|ve 58 0 10 10|vn 84 0 9 10|za 27 0 9 9
`
  .trim()
  .split(/[|\n]/)
  .map(line => {
    const [region, callingCode = '', prefix, shortest, longest] = line.split(' ')
    return {
      region,
      callingCode,
      prefix: prefix === '-' ? undefined : prefix,
      shortest: Number(shortest),
      longest: Number(longest),
    }
  })

interface PhoneNumber {
  callingCode: string
  /** As it follows the calling code. */
  nationalNumber: string
}

/**
 * Reads a number as people write it, with or without a country code: "+34 600 123 456", "0044 (0)20 7946 0000",
 * "600 123 456". Nothing when nobody could have such a number there. The region, "es" for one, is where a number
 * without a code belongs.
 */
export function parsePhoneNumber(text: string, region: string): PhoneNumber | undefined {
  const digits = text.replace(/\D/g, '')
  const isInternational = /^\D*\+/.test(text) || digits.startsWith('00')
  const dialled = isInternational ? digits.replace(/^00/, '') : digits
  const plan = PLANS.find(each =>
    isInternational ? dialled.startsWith(each.callingCode) : each.region === region.toLowerCase(),
  )
  if (!plan) return undefined

  const { callingCode, prefix, shortest, longest } = plan
  const without = (start: string | undefined, number: string) =>
    start && number.startsWith(start) ? number.slice(start.length) : undefined
  const withoutCode = without(callingCode, dialled)
  // Some leave only the plus away. Where numbers begin with a 0 within the country, one without it is such a case.
  const candidates = isInternational
    ? [without(prefix, withoutCode ?? ''), withoutCode]
    : [without(prefix, dialled), ...(prefix ? [withoutCode, dialled] : [dialled, withoutCode])]
  const nationalNumber = candidates.find(
    number => number !== undefined && number.length >= shortest && number.length <= longest,
  )
  return nationalNumber === undefined ? undefined : { callingCode, nationalNumber }
}
