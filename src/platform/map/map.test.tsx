/*
 * Renders the map through its public entry, with no key in the build settings, and checks that the
 * label appears and readiness is told once.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'

import { Map } from '.'

const OFFICE = { latitude: 40.4, longitude: -3.7 }

test('without a key for Google’s maps, which would then close the app, the phone draws its own', async () => {
  const tellReady = jest.fn()
  const office = { at: OFFICE, content: <Text>The office</Text> }
  await render(<Map style={{}} points={[OFFICE]} padding={20} labels={[office]} onReady={tellReady} />)

  // The map is loaded lazily, so nothing is rendered until its import has resolved.
  await waitFor(() => expect(screen.root).toBeTruthy())
  // Nothing is laid out in tests, so the size is told by hand.
  await fireEvent(screen.root!, 'layout', { nativeEvent: { layout: { width: 300, height: 200 } } })
  expect(screen.getByText('The office', { includeHiddenElements: true })).toBeTruthy()
  expect(tellReady).toHaveBeenCalledTimes(1)
})
