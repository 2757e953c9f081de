import { fetchOpenShift, OpenShiftModel, shiftStore } from '@/data/stores/attendance'

import { Actions } from './clockActions'
import { onCompleteClockAction } from './sendClockAction'

jest.mock('@/data/stores/attendance', () => ({
  ...jest.requireActual<object>('@/data/stores/attendance'),
  fetchOpenShift: jest.fn(),
}))

const work = new OpenShiftModel({ id: 8, workable: true })
const startBreak = (kind: number) => {
  const data = { time_settings_break_configuration_id: kind, latitude: Math.random() }
  return onCompleteClockAction(Actions.breakStart, { type: 'generic', available: true, data }, work)
}

test('a break that has begun unheard passes for no other kind, and is not begun again', async () => {
  const lost = new TypeError('The line is lost')
  const send = jest.spyOn(shiftStore(), 'rpc').mockRejectedValue(lost)
  jest.mocked(fetchOpenShift).mockRejectedValueOnce(lost)
  expect(await startBreak(1)).toMatchObject({ isDone: false, complaint: undefined })

  jest.mocked(fetchOpenShift).mockResolvedValue(new OpenShiftModel({ id: 9, workable: false }))
  const told = expect.stringContaining('without your latest changes') as string
  expect(await startBreak(2)).toMatchObject({ isDone: false, complaint: told })
  expect(await startBreak(1)).toMatchObject({ isDone: true })
  expect(send).toHaveBeenCalledTimes(1)
})
