/*
 * Checks the name under which a file is stored and what useLocalCopy does over several visits,
 * with the download replaced by a mock. Rendering with false and then true stands for leaving the
 * screen and coming back, which begins another attempt.
 */
import { act, renderHook } from '@testing-library/react-native'

import { ErrorLogger } from '@/core/logging'
import { DocumentModel } from '@/data/stores/documents'
import { downloadFileToStorage } from '@/data/stores/files'

import { getLocalName, useLocalCopy } from './useLocalCopy'

// Only the download is replaced; the rest of the module stays real.
jest.mock('@/data/stores/files', () => ({
  ...jest.requireActual('@/data/stores/files'),
  downloadFileToStorage: jest.fn(),
}))
jest.spyOn(ErrorLogger, 'trackError').mockImplementation(() => {})
const download = jest.mocked(downloadFileToStorage)

const pdf = (filename: string) =>
  new DocumentModel({ id: 1, file: '/f?s=1', filename, content_type: 'application/pdf' })

// The ending is compared with its case, so "Report.PDF" gets a second one.
test.each([
  ['Report.PDF', 'Report.PDF.pdf'],
  ['Nómina 03-24.pdf', 'N_mina_03_24.pdf'],
  ['payslip', 'payslip.pdf'],
])('a PDF called "%s" is shared as "%s"', (name, expected) => expect(getLocalName(pdf(name))).toBe(expected))

const open = (document = pdf('a.pdf'), onRefresh?: () => Promise<unknown>) =>
  renderHook((isFocused: boolean) => useLocalCopy({ document, state: 'pending', isFocused, onRefresh }), {
    initialProps: true,
  })

// A reset also drops answers that were queued with the Once calls and not used, which would
// otherwise reach the next test.
beforeEach(() => download.mockReset())

test('what could not be had is there at the next visit', async () => {
  download.mockRejectedValueOnce(new Error('cut')).mockResolvedValueOnce('file:///1_a.pdf')
  const { result, rerender } = await open()
  expect(result.current).toMatchObject({ uri: undefined, isLoading: false })
  await rerender(false)
  // Leaving the screen starts no download.
  expect(download).toHaveBeenCalledTimes(1)
  await rerender(true)
  expect(result.current).toMatchObject({ uri: 'file:///1_a.pdf', isLoading: false })
})

test('a copy that took its time does not take the place of a newer one', async () => {
  let arriveLate = (_uri: string) => {}
  download.mockReturnValueOnce(new Promise(resolve => (arriveLate = resolve))).mockResolvedValueOnce('signed')
  const { result, rerender } = await open()
  await rerender(false)
  await rerender(true)
  // The first attempt ends when the second is already shown, and as 1 is less than 2 its copy is
  // dropped.
  await act(async () => arriveLate('unsigned'))
  expect(result.current.uri).toBe('signed')
})

test('the next copy comes from where the document lies by then', async () => {
  const document = pdf('a.pdf')
  // The first attempt skips onRefresh, so only the second one sees the new address.
  const { rerender } = await open(document, async () => document.set({ file: '/signed?s=2' }))
  await rerender(false)
  await rerender(true)
  expect(download.mock.calls.map(([address]) => /\/(f|signed)\?/.exec(address)?.[1])).toEqual(['f', 'signed'])
})
