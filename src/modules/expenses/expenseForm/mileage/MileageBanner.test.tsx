/*
 * Renders the banner for pairs of distances and checks which numbers it shows, if it shows itself
 * at all.
 */
import { render, screen } from '@testing-library/react-native'

import { MileageBanner } from './MileageBanner'

// 2470 reads as 24.7; a missing claim shows as 0.
test.each([
  [2470, 1235, /12\.35 km.*24\.7 km/],
  [null, 1235, /12\.35 km.*0 km/],
  [1235, 1235, null],
  [2470, 0, null],
  [2470, null, null],
])(
  'claimed %p against computed %p hundredths of a kilometre',
  async (mileage, calculatedMileage, warning) => {
    await render(<MileageBanner mileage={mileage} calculatedMileage={calculatedMileage} units="km" />)
    if (warning) expect(screen.getByText(warning)).toBeOnTheScreen()
    else expect(screen.toJSON()).toBeNull()
  },
)
