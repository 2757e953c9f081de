/*
 * Checks how `ModalLayer` treats dialogs when the connection goes: an open one stays, a new one
 * waits, and one marked `isOverNotice` opens regardless.
 */
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'

import { networkErrorStore } from '@/core/network'

import { ModalLayer } from './ModalLayer'

const setConnected = (isConnected: boolean) => act(async () => networkErrorStore().setConnected(isConnected))

const isDrawn = (text: string) => screen.queryByText(text) !== null

test('while people are told that the line is gone, a dialog of the app waits, and one that is open stays', async () => {
  // The first layer gets no `visible`, which counts as true, so it is open before the connection
  // is lost.
  const draw = (question?: string) => (
    <>
      <ModalLayer close={jest.fn()}>
        <Text>Photo</Text>
      </ModalLayer>
      <ModalLayer visible={!!question} close={jest.fn()}>
        <Text>{question}</Text>
      </ModalLayer>
      <ModalLayer visible={!!question} isOverNotice close={jest.fn()}>
        <Text>End demo?</Text>
      </ModalLayer>
    </>
  )
  const { rerender } = await render(draw())
  // The connection has to go before the question comes: the other way round, 'Save?' would already
  // be open and would stay.
  await setConnected(false)
  await rerender(draw('Save?'))
  expect(['Photo', 'Save?', 'End demo?'].map(isDrawn)).toEqual([true, false, true])
  await setConnected(true)
  expect(isDrawn('Save?')).toBe(true)
})
