import type { ReadingFocus } from './types'

/** Not `aria-hidden`: what is hidden that way could still be reached by the keyboard. */
const getLayerProps = (isCovered: boolean): object => ({ inert: isCovered })

export const readingFocus = {
  getLayerProps,
  moveInto(view) {
    const element = view as unknown as HTMLElement
    if (!element.contains(document.activeElement)) element.focus({ preventScroll: true })
  },
  remember() {
    const place = document.activeElement
    return () => {
      if (place instanceof HTMLElement && place.isConnected) place.focus({ preventScroll: true })
    }
  },
} satisfies ReadingFocus
