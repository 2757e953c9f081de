/** Decimal hours as the platform takes them from a form, with two places at most: 90 minutes are "1.5". */
export const minutesToDecimalHours = (minutes: number) => String(Math.round((minutes / 60) * 100) / 100)

export const splitMinutes = (minutes: number) => ({ hours: Math.floor(minutes / 60), minutes: minutes % 60 })
