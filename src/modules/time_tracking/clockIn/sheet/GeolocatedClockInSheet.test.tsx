/*
 * Walks through the permission step of the sheet with the platform faked: a first press meets a
 * refusal, a second one opens the system settings. The app state is faked too, since the system's
 * question sends the same signals as leaving the app and coming back.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'

import { type AppStateName, appState } from '@/platform/appState'
import { linking } from '@/platform/linking'
import { location } from '@/platform/location'

import { GeolocatedClockInSheet } from './GeolocatedClockInSheet'

// Shows its children at once, so nothing has to open the sheet first.
jest.mock('@/orlim/organisms/BottomSheet', () => ({
  BottomSheetComponent: ({ children }: PropsWithChildren) => children,
}))
jest.mock('./GeolocationClockIn', () => ({ GeolocationClockIn: () => null }))

test('who keeps an approximate position is led to the system settings, also where the question lay over the app', async () => {
  const listeners = new Set<(state: AppStateName) => void>()
  jest.spyOn(appState, 'onChange').mockImplementation(listener => {
    listeners.add(listener)
    return () => listeners.delete(listener)
  })
  jest.spyOn(location, 'areServicesEnabled').mockResolvedValue(true)
  jest.spyOn(location, 'isSimulated').mockResolvedValue(false)
  jest.spyOn(location, 'getPermission').mockResolvedValue('denied')
  jest.spyOn(location, 'requestPermission').mockImplementation(async () => {
    // Lets React render the permission as null before the signals come; in that state `Steps`
    // doesn't take them for a return.
    await new Promise(setImmediate)
    for (const state of ['background', 'active'] as const) listeners.forEach(listener => listener(state))
    return 'blocked'
  })
  const openSettings = jest.spyOn(linking, 'openSettings').mockResolvedValue()
  const press = async () => {
    await fireEvent.press(await screen.findByRole('button', { name: 'Enable location permissions' }))
    await act(() => new Promise(setImmediate))
  }

  await render(<GeolocatedClockInSheet isHeldBack={false} />)
  await press()
  await screen.findByText('Allow Quorvelle to use your location')
  expect(openSettings).not.toHaveBeenCalled()
  // By now the screen knows that the system won't ask again, so the same button goes on to the
  // settings.
  await press()
  expect(openSettings).toHaveBeenCalledTimes(1)
})
