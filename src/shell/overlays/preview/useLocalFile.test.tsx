/*
 * Checks that each kind of file ends either with a local address or with a failure, and that a
 * download is started only when there is something to download.
 */
import { renderHook, waitFor } from '@testing-library/react-native'

import { downloadFileToStorage } from '@/data/stores/files'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'

import { type PreviewFile, useLocalFile } from './useLocalFile'

// The result carries the name that was passed, so the address shows which name the hook chose.
jest.mock('@/data/stores/files', () => ({
  downloadFileToStorage: jest.fn(async (_address: string, name: string) => `file:///${name}`),
}))

/**
 * Its last part is oven.png in small letters, which tells a derived name from the given Oven.png.
 */
const ADDRESS = 'https://files.quorvelle.test/7/oven.png?signature=1'

test.each<[string, PreviewFile, object]>([
  ['of the platform', { uriToDownload: ADDRESS, filename: 'Oven.png' }, { uri: 'file:///Oven.png' }],
  ['without a name', { uriToDownload: ADDRESS, filename: '' }, { uri: 'file:///oven.png' }],
  ['of the device', { localUri: 'file:///1.png' }, { uri: 'file:///1.png' }],
  ['without an address', { uriToDownload: '', filename: 'Oven.png' }, { hasFailed: true }],
])('a file %s doesn’t load for ever', async (_which, file, expected) => {
  const { result } = await renderHook(() => useLocalFile(file), { wrapper: ToastProvider })
  // A row's own hasFailed replaces the false before it.
  await waitFor(() => expect(result.current).toMatchObject({ hasFailed: false, ...expected }))
  expect(downloadFileToStorage).toHaveBeenCalledTimes(file.uriToDownload ? 1 : 0)
})

// Resets the call counts between rows but keeps the mocked download.
afterEach(jest.clearAllMocks)
