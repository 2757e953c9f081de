/*
 * Checks on three screen sizes that the padding given to the map leaves more than 40 of its height
 * free.
 */
import { render } from '@testing-library/react-native'
import { Dimensions } from 'react-native'

import { Map } from '@/platform/map'

import { useMapSize } from './MapFrame'
import { WorkplacePositionMap } from './WorkplacePositionMap'

// Draws nothing, but records the props it gets.
jest.mock('@/platform/map', () => ({ Map: jest.fn(() => null) }))

test.each([
  { width: 320, height: 568 },
  { width: 360, height: 640 },
  { width: 412, height: 915 },
])(
  'on a screen of $width × $height the map has room between its edges, without which phones crash',
  async screen => {
    // Set before rendering, since the map's size follows from the window.
    const given = { ...screen, scale: 1, fontScale: 1 }
    Dimensions.set({ window: given, screen: given })
    let mapHeight = 0
    const Measured = () => {
      mapHeight = useMapSize().height
      return (
        <WorkplacePositionMap employeeCoordsWithAccuracy={{ latitude: 40, longitude: -3, accuracy: 12 }} />
      )
    }
    await render(<Measured />)
    const drawn = jest.mocked(Map).mock.lastCall?.[0]
    // NaN makes the expectation fail if the map wasn't drawn or got no padding.
    const padding = drawn && 'padding' in drawn ? drawn.padding : NaN
    expect(mapHeight - 2 * padding).toBeGreaterThan(40)
  },
)
