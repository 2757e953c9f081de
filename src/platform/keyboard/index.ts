/*
 * Tells of the phone's keyboard through React Native's `Keyboard` and `TextInput`.
 */
import { type HostInstance, Keyboard, TextInput } from 'react-native'

import type { ScreenKeyboard } from './types'

export const screenKeyboard = {
  addListener: (moment, onChange) => {
    // One listener stands on two events, so ending it has to remove both subscriptions.
    const subscriptions = [
      Keyboard.addListener(moment === 'will' ? 'keyboardWillShow' : 'keyboardDidShow', () => onChange(true)),
      Keyboard.addListener(moment === 'will' ? 'keyboardWillHide' : 'keyboardDidHide', () => onChange(false)),
    ]
    return () => subscriptions.forEach(subscription => subscription.remove())
  },
  // Undefined as long as no keyboard is shown.
  getTop: () => Keyboard.metrics()?.screenY,
  makeRoom: () => Keyboard.dismiss(),
  coversInputs: true,
  getFocusedInput: (_view?: HostInstance) => TextInput.State.currentlyFocusedInput(),
} satisfies ScreenKeyboard
