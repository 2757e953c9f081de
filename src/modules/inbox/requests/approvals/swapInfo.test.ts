/*
 * Gives swapInfo details with nil values, an empty block and a null one. The first match counts,
 * so the current access is 1002, not the later 1; toEqual ignores undefined ids.
 */
import { swapInfo } from './swapInfo'

test('a detail without value leaves the others readable', () => {
  const blocks = [
    '{"key"=>"swap-shift-reason", "value"=>nil}',
    '{"key"=>"swap-shift-id", "value"=>3901}',
    '{"key"=>"current-shift-access-id", "value"=>"1002"}',
    '{"key"=>"current-shift-access-id", "value"=>1}',
    '{"key"=>"requested-shift-access-id", "value"=>nil}',
    '',
    'null',
  ]
  expect(swapInfo(blocks)).toEqual({ swapShiftId: 3901, swapShiftCurrentAccess: 1002 })
  expect(swapInfo()).toEqual({})
})
