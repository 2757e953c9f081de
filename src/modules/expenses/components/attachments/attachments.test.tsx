/*
 * Checks the way of a file from the pick to its row: the name and type that it gets, how picks are
 * handed on, and which statuses let a row be opened. The pickers and the camera permission are
 * mocked, while the hook runs within the real toast and modal providers. Texts are compared in
 * English, so the translations have to be loaded before the first test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Button } from 'react-native'

import { initializeI18n } from '@/core/i18n'
import { FileStatus, LocalAttachment } from '@/data/stores/files'
import { ModalProvider } from '@/orlim/organisms/ModalProvider'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'
import { cameraAccess } from '@/platform/camera'
import { filePickers } from '@/platform/filePickers'

import { FileRow } from './FileRow'
import { toAttachment } from './toAttachment'
import { useAttachmentPicker } from './useAttachmentPicker'

beforeAll(() => initializeI18n())

// The ending comes from the type, even behind one that is there: `scan-1.jpg` is found to be
// `image/jpeg` and gets `.jpeg` on top. `text/plain` would give `.plain`, which stands for no such
// type, so `Notes.txt` stays as it is. An empty name falls back to the last part of the URI, and a
// file of unknown type gets no ending.
test.each([
  ['file:///tmp/1.jpg', 'scan-1.jpg', undefined, 'Picture scan-1.jpg.jpeg', 'image/jpeg'],
  ['file:///tmp/2.pdf', 'invoice.pdf', 'application/pdf', 'Picture invoice.pdf.pdf', 'application/pdf'],
  ['file:///tmp/3.png', '', 'image/png', 'Picture 3.png', 'image/png'],
  ['blob:http://localhost/77', 'Beleg', 'image/png', 'Picture Beleg.png', 'image/png'],
  ['file:///tmp/4', 'Notes', undefined, 'Picture Notes', null],
  ['file:///tmp/5.txt', 'Notes.txt', 'text/plain', 'Picture Notes.txt', 'text/plain'],
  ['content://6', 'Trips', 'application/vnd.ms-excel', 'Picture Trips.xls', 'application/vnd.ms-excel'],
])('%s, picked as “%s”, is listed as it is uploaded', (uri, name, picked, shown, type) => {
  const attachment = toAttachment({ uri, name, type: picked })
  expect(attachment).toMatchObject({ name: shown, type, resource: uri })
  expect(attachment.toUploadFormat()).toMatchObject({ uri, name: shown, type })
})

test('pictures come together and as such, scanned papers apart; a pick without files adds nothing', async () => {
  jest.spyOn(cameraAccess, 'requestPermission').mockResolvedValue('granted')
  const picture = (id: number) => ({ uri: `file:///${id}.png`, name: `${id}.png` })
  const pickPictures = jest.spyOn(filePickers, 'pickPictures')
  const scanPages = jest.spyOn(filePickers, 'scanPages')
  const onAddAttachments = jest.fn()
  const onClose = jest.fn()

  function Picker() {
    const { onPickCamera, onPickImage } = useAttachmentPicker({ onAddAttachments, onClose })
    return (
      <>
        <Button title="SCAN" onPress={onPickCamera} />
        <Button title="CHOOSE" onPress={onPickImage} />
      </>
    )
  }
  await render(
    <ToastProvider>
      <ModalProvider>
        <Picker />
      </ModalProvider>
    </ToastProvider>,
  )
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
  // Reads the calls anew each time and reduces them to names and the scanned flag. The mock is not
  // reset in between, so the last check also shows that the empty scan has added nothing.
  const added = () =>
    onAddAttachments.mock.calls.map(([files, areScanned]) => [
      files.map(({ name }: LocalAttachment) => name),
      areScanned,
    ])

  // An empty scan still ends the picking: `onClose` is told once, and `onAddAttachments` is not
  // called at all.
  scanPages.mockResolvedValue([])
  await press('SCAN')
  expect([added(), onClose.mock.calls.length]).toEqual([[], 1])

  scanPages.mockResolvedValue([picture(1)])
  // Two pictures of one pick have to arrive in a single call, in the order in which they were
  // picked.
  pickPictures.mockResolvedValue([picture(2), picture(3)])
  await press('SCAN')
  await press('CHOOSE')
  expect(added()).toEqual([
    [['Picture 1.png.png'], true],
    [['Picture 2.png.png', 'Picture 3.png.png'], false],
  ])
})

test.each([
  [FileStatus.READY, 'Ready', true],
  [FileStatus.SIGNING, 'Signing', true],
  [FileStatus.UPLOADING, 'Uploading', false],
  [FileStatus.PROCESSING, 'Processing', false],
])('a file with the status %i reads “%s”, and can be opened: %p', async (status, text, canOpen) => {
  // The file is there in all four cases, so the status alone decides. A row that can't be opened
  // gets no `onPress` and so has no button role to be found.
  const file = new LocalAttachment({ uri: 'file:///1.pdf', name: 'Taxi.pdf' })
  await render(<FileRow file={file} status={status} onPress={() => {}} />)
  expect(screen.getByText(text)).toBeOnTheScreen()
  expect(screen.queryByRole('button') !== null).toBe(canOpen)
})
