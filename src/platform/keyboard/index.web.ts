import type { HostInstance } from 'react-native'

import { getPageHeight } from '../pageHeight'
import type { ScreenKeyboard } from './types'

/** Smaller losses of height are the browser's own bars. */
const LEAST_KEYBOARD_HEIGHT = 120

const getInput = () => {
  const { activeElement } = document
  return activeElement?.matches('input, textarea') ? activeElement : null
}

/** It takes its height from the page, or, where the page keeps its height, from what can be seen of it. */
function isKeyboardShown({ height, scale }: VisualViewport) {
  const taken = getPageHeight() - Math.min(window.innerHeight, height * scale)
  return !!getInput() && taken > LEAST_KEYBOARD_HEIGHT
}

export const screenKeyboard = {
  addListener: (_moment, onChange) => {
    const viewport = window.visualViewport
    if (!viewport) return () => {}
    const handleResize = () => onChange(isKeyboardShown(viewport))
    isKeyboardShown(viewport) // learns the height that there is without it
    viewport.addEventListener('resize', handleResize)
    return () => viewport.removeEventListener('resize', handleResize)
  },
  getTop: () => undefined,
  makeRoom: () => {},
  coversInputs: false,
  // Only inputs of the app's own can be measured; dates and times are the browser's.
  getFocusedInput: view => {
    const input = getInput()
    if (view && !(view as unknown as Node).contains(input)) return null
    return input && 'measureLayout' in input ? (input as unknown as HostInstance) : null
  },
} satisfies ScreenKeyboard
