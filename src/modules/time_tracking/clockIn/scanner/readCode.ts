const DIGITS = /^[0-9]+$/
const LINK_WITH_DIGITS = /^https:\/\/.*qrcode=([0-9]+)$/

/**
 * The number of a clock-in point, from its bare code or from the link that other cameras follow. It stays text, as
 * it may begin with zeros. Nothing for any other code.
 */
export const readCode = (text: string): string | undefined =>
  DIGITS.test(text) ? text : LINK_WITH_DIGITS.exec(text)?.[1]
