/*
 * Renders AllowanceCycles against a faked platform whose only cycle, 2025, is over by the
 * reference day of 2026-05-20. The component must then ask a second time, for a day inside that
 * cycle, and show that answer's amount: the first day for somebody still employed, the last for
 * somebody who is gone.
 */
import { render, screen } from '@testing-library/react-native'
import { DateTime } from 'luxon'

import { fakePlatform } from '@/data/rest/testing/fakePlatform'
import { EmployeeModel } from '@/data/stores/people'
import { AllowanceModel } from '@/data/stores/timeoff'
import { Providers } from '@/orlim/catalogue/Providers'

import { AllowanceCycles } from './AllowanceCycles'

test.each([
  ['still employed', null, '2025-01-01'],
  ['gone', '2025-10-01', '2025-12-31'],
])(
  'for somebody who is %s, an allowance that is over is asked for anew',
  async (_case, terminated_on, day) => {
    const cycle = { id: 1, allowance_id: 7, start_at: '2025-01-01', end_at: '2025-12-31' }
    const cycles = [{ ...cycle, regular_start_at: cycle.start_at, regular_end_at: cycle.end_at }]
    // The two answers differ only in what is available, 0 against 23.67, so the number on the
    // screen tells which request it came from.
    fakePlatform({
      'GET /allowance_stats/4002/7/2026-05-20': { cycles, available_days: 0 },
      [`GET /allowance_stats/4002/7/${day}`]: { cycles, available_days: 23.666666666666668 },
    })
    await render(
      <Providers>
        <AllowanceCycles
          allowance={new AllowanceModel({ id: 7, name: 'Holidays' })}
          employee={new EmployeeModel({ id: 4002, terminated_on })}
          originalReferenceDate={DateTime.fromISO('2026-05-20')}
        />
      </Providers>,
    )
    expect(await screen.findByText('23.67')).toBeOnTheScreen()
  },
)
