export interface Language {
  /** The device's first language without its region, such as "pt"; empty when it names none. */
  getCode(): string
  /** The same with its region, by which dates are written: "pt-BR". */
  getTag(): string | undefined
  /** The day that weeks start with, 1 for Monday; absent where only the region can tell. */
  getFirstWeekday(): number | undefined
  /** What stands before the cents. */
  getDecimalSeparator(): string
  /** Says which language the texts are in now, so that a page is read aloud and hyphenated rightly. */
  tellPage(code: string): void
}
