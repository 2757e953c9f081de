const { DateTimeFormat } = Intl

/** The phone's engine after a flight: its Intl knows the new place, its own dates go on with the old offset. */
export const landIn = (timeZone: string) =>
  jest
    .spyOn(Intl, 'DateTimeFormat')
    .mockImplementation((locales, options) => new DateTimeFormat(locales, { timeZone, ...options }))
