/*
 * Checks that a file already on the device goes to the share sheet with its address unchanged, and
 * with the type told by its extension.
 */
import * as files from '@/platform/files'
import { share } from '@/platform/share'

import { saveElsewhere } from './saveElsewhere'

test('a file of the device is shared as it lies there: nothing could download it', async () => {
  const download = jest.spyOn(files, 'saveFile')
  const shareFile = jest.spyOn(share, 'shareFile').mockResolvedValue()
  await saveElsewhere('file:///data/files/1_payslip.pdf')
  expect(shareFile).toHaveBeenCalledWith('file:///data/files/1_payslip.pdf', 'application/pdf')
  expect(download).not.toHaveBeenCalled()
})
