import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter, type NativeMethods } from 'react-native'

import { AboveKeyboard } from './AboveKeyboard'

/** What the mock of React Native gives all views. */
const nativeMethods: { default: NativeMethods } = jest.requireActual(
  '@react-native/jest-preset/jest/MockNativeMethods',
)

test('ends where the keyboard begins, wherever it stands itself', async () => {
  let height = 740
  jest.spyOn(nativeMethods.default, 'measureInWindow').mockImplementation(done => done(0, 100, 400, height))
  await render(<AboveKeyboard testID="form" />)
  const form = screen.getByTestId('form')
  const tell = (event: string, screenY: number) =>
    act(() => DeviceEventEmitter.emit(event, { endCoordinates: { screenY } }))

  await tell('keyboardDidShow', 600)
  expect(form).toHaveStyle({ paddingBottom: 240 })
  height = 800 // the tab bar makes way for it, and leaves its room to the form
  await fireEvent(form, 'layout', { nativeEvent: { layout: { height } } })
  expect(form).toHaveStyle({ paddingBottom: 300 })
  await tell('keyboardDidShow', 550) // it has grown by a row of emojis
  expect(form).toHaveStyle({ paddingBottom: 350 })
  await tell('keyboardDidHide', 900)
  expect(form).toHaveStyle({ paddingBottom: 0 })
})
