/*
 * Checks the name and the address with which a downloaded file is saved. Both the request and the
 * saving are mocked: each test queues an answer, and the mocked saving returns an address that
 * ends in the name it was given.
 */
import { httpClient } from '@/data/http'
import { saveFile } from '@/platform/files'

import { downloadFileToStorage } from '.'

jest.mock('@/platform/files', () => ({
  saveFile: jest.fn(async (_address, name) => `file:///documents/${name}`),
}))

const request = jest.spyOn(httpClient, 'request')
/**
 * Queues a single answer. Its address is where the file lies in the end, which may differ from the
 * one asked for.
 */
const answered = (status: number, url: string, type = 'application/octet-stream') =>
  request.mockResolvedValueOnce({
    ...{ status, url, request: {} },
    headers: new Headers({ 'Content-Type': type }),
  } as Awaited<ReturnType<typeof httpClient.request>>)

// The long name has 304 characters. The last 200 are kept, 196 letters and ".pdf", so the
// extension survives the cut.
test.each([
  ['a/b.pdf', 'a_b.pdf'],
  ['../../x', '.._.._x'],
  ['..\\x\u0000.pdf', '.._x_.pdf'],
  ['Nómina 3.pdf', 'N_mina_3.pdf'],
  [`${'x'.repeat(300)}.pdf`, `${'x'.repeat(196)}.pdf`], // which a phone could keep
])('the name "%s" leads nowhere else than to "%s" among the own files', async (name, safe) => {
  answered(200, 'https://files.test/signed')
  expect(await downloadFileToStorage('https://api.test/files/3', name)).toBe(`file:///documents/${safe}`)
  expect(saveFile).toHaveBeenLastCalledWith('https://files.test/signed', expect.any(String))
})

// ".final" is no known extension, so ".pdf" is added; ".png" is one and stays, even though the
// type disagrees.
test.each([
  ['photo', 'image/jpeg', 'photo.jpg'],
  ['report.final', 'application/pdf; charset=binary', 'report.final.pdf'],
  ['photo.png', 'image/jpeg', 'photo.png'],
  ['something', 'application/octet-stream', 'something'],
])('"%s" that comes as %s is kept as "%s", so that other apps can open it', async (name, type, kept) => {
  answered(200, 'https://files.test/3', type)
  expect(await downloadFileToStorage('https://api.test/files/3', name)).toBe(`file:///documents/${kept}`)
})

test('nothing is saved once the session has ended, and nothing loaded that lies on the device', async () => {
  // Forgets the calls of the earlier tests, which the counts below would include; the mocked
  // saving keeps working.
  jest.clearAllMocks()
  answered(401, 'https://api.test/files/3')
  await expect(downloadFileToStorage('https://api.test/files/3', 'a.pdf')).rejects.toThrow('session')
  expect(await downloadFileToStorage('file:///cache/a.pdf', 'a.pdf')).toBe('file:///cache/a.pdf')
  expect(saveFile).not.toHaveBeenCalled()
  // The one request is that of the ended session: the device's address is returned before any is
  // made.
  expect(request).toHaveBeenCalledTimes(1)
})
