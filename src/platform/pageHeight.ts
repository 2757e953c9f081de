/** How high the page has been at its present width. */
const room = { width: 0, height: 0 }

/**
 * How high the page is while nobody writes. Browsers don't tell about the keyboard, but on a touch screen it takes its height
 * from the page. Where a mouse points, a lower page is a lower window; that is asked anew each time, as laptops turn into
 * tablets.
 */
export function getPageHeight() {
  const { innerWidth, innerHeight } = window
  const isTouched = window.matchMedia('(pointer: coarse)').matches
  if (!isTouched || innerWidth !== room.width || innerHeight > room.height)
    Object.assign(room, { width: innerWidth, height: innerHeight })
  return room.height
}
