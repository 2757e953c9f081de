export interface Language {
  /** The device's first language without its region, such as "pt"; empty when it names none. */
  getCode(): string
  /** Says which language the texts are in now, so that a page is read aloud and hyphenated rightly. */
  tellPage(code: string): void
}
