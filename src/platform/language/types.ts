export interface Language {
  /** The device's first language without its region, such as "pt"; empty when it names none. */
  getCode(): string
}
