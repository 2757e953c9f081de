const { DateTimeFormat } = Intl

/** What the phone's engine is like after a flight: its Intl knows the new place, its own dates go on with the old offset. */
export const landIn = (timeZone: string) =>
  jest
    .spyOn(Intl, 'DateTimeFormat')
    .mockImplementation((locales, options) => new DateTimeFormat(locales, { timeZone, ...options }))
