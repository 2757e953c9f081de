// Dates on screen depend on the zone; every check runs in the one that most people of the product live in.
process.env.TZ = 'Europe/Madrid'

/**
 * The moment at which all checks begin, a Wednesday: their clocks run on from there, so that no calendar turns one red.
 * `TODAY=2027-01-04T12:00 npm test` holds them on another day.
 */
export const testDay = Date.parse(process.env.TODAY ?? '2026-05-20T10:00')
if (Number.isNaN(testDay)) throw new Error(`TODAY=${process.env.TODAY} is no time such as 2027-01-04T12:00`)

/** How far that is from the real time. */
export const toTestDay = testDay - Date.now()

/**
 * Moves the date of the engine that runs this by so many milliseconds; its timers stay real. A browser and the simulated
 * phone are handed it as a text, which may use nothing from out here. That goes for the helper, too, by which an arrow
 * function in it would be given its name.
 */
export function moveDate(by: number) {
  const realNow = Date.now
  Date.now = () => realNow() + by
  globalThis.Date = new Proxy(Date, {
    construct(Real, args, target) {
      return Reflect.construct(Real, args.length ? args : [Real.now()], target)
    },
  })
}
