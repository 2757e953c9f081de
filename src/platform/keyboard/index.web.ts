import type { ScreenKeyboard } from './types'

/** Smaller losses of height are the browser's own bars. */
const LEAST_KEYBOARD_HEIGHT = 120

/** Browsers don't tell about the keyboard, but it takes its height from what can be seen of the page. */
export const screenKeyboard = {
  addListener: (_moment, onChange) => {
    const viewport = window.visualViewport
    if (!viewport) return () => {}
    const handleResize = () =>
      onChange(window.innerHeight - viewport.height * viewport.scale > LEAST_KEYBOARD_HEIGHT)
    viewport.addEventListener('resize', handleResize)
    return () => viewport.removeEventListener('resize', handleResize)
  },
  getFocusedInput: () => null,
} satisfies ScreenKeyboard
