/*
 * Runs the picker hook through a real action sheet and real toasts, while the device's pickers,
 * the camera permission and the alert are replaced by mocks. Each test sets what a picker answers,
 * chooses an entry by its text, and then checks which files reached onSelectFiles and how often
 * onClose was called.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Button } from 'react-native'

import { ModalProvider } from '@/orlim/organisms/ModalProvider'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'
import { loadingStore } from '@/orlim/stores/loadingStore'
import { showAlert } from '@/platform/alert'
import { cameraAccess } from '@/platform/camera'
import { filePickers } from '@/platform/filePickers'

import type { DocumentPickerOptions } from './types'
import { useDocumentPicker } from './useDocumentPicker'

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }))
const answerCamera = jest.spyOn(cameraAccess, 'requestPermission')
const pickFiles = jest.spyOn(filePickers, 'pickFiles')
const takePicture = jest.spyOn(filePickers, 'takePicture')
const scanPages = jest.spyOn(filePickers, 'scanPages')

const onSelectFiles = jest.fn()
const onClose = jest.fn()
const camera = { selectorCopy: 'Camera', onSelectFiles }

/**
 * The hook needs the providers above it, so it is called in a component of its own. The cancel
 * text and onClose are set last and are the same for all tests.
 */
function Picker(options: DocumentPickerOptions) {
  const { onPickDocument } = useDocumentPicker({ ...options, cancelCopy: 'Cancel', onClose })
  return <Button title="Pick" onPress={onPickDocument} />
}

/**
 * Opens the sheet and presses the entry with this text. An entry is there only if its options
 * carry a selectorCopy.
 */
async function choose(entry: string, options: DocumentPickerOptions) {
  await render(
    <ToastProvider>
      <ModalProvider>
        <Picker {...options} />
      </ModalProvider>
    </ToastProvider>,
  )
  await fireEvent.press(screen.getByRole('button', { name: /pick/i }))
  await fireEvent.press(await screen.findByText(entry))
}

// clearAllMocks forgets the calls but keeps the answers that a test has set. The permission and
// the scanner preference are therefore put back here, since later tests change both.
beforeEach(() => {
  jest.clearAllMocks()
  answerCamera.mockResolvedValue('granted')
  filePickers.prefersScanner = false
})

test('of three files, the one that may not be uploaded is refused, and the others go on', async () => {
  const letter = { uri: 'file:///1', name: 'Letter.pdf', type: 'application/pdf' }
  const notes = { uri: 'file:///2', name: 'Notes.md', type: '' } // a browser doesn't know this kind
  pickFiles.mockResolvedValue([letter, { uri: 'file:///3', name: 'App.apk', type: 'application/apk' }, notes])
  await choose('Files', { filePicker: { selectorCopy: 'Files', onSelectFiles } })

  expect(await screen.findByText('This file type is not supported')).toBeOnTheScreen()
  // One call with one list: the letter is unchanged, and the notes have got their type from the
  // ending of their name.
  expect(onSelectFiles.mock.calls).toEqual([[[letter, { ...notes, type: 'text/markdown' }]]])
  // Once for each of the two accepted files, and not for the refused one.
  expect(onClose).toHaveBeenCalledTimes(2)
})

test('the app waits for a file that a drive has to load, and says when it can’t be had', async () => {
  // Notes the loading state right after the file was chosen, before the failure; the last check
  // compares it with the state afterwards.
  const isWaiting: boolean[] = []
  pickFiles.mockImplementation(async options => {
    options?.onChosen?.()
    isWaiting.push(loadingStore().loading)
    throw new Error('The drive can’t be reached')
  })
  await choose('Files', { filePicker: { selectorCopy: 'Files', onSelectFiles } })
  expect(await screen.findByText('An error has occurred')).toBeOnTheScreen()
  expect([...isWaiting, loadingStore().loading]).toEqual([true, false])
})

// The columns are the mode asked for, whether the device prefers its scanner, and the picker that
// must have been used.
test.each([
  ['an older phone photographs', {}, false, takePicture],
  ['an older phone scans when it is asked to', { scanMode: true }, false, scanPages],
  ['a recent phone scans', {}, true, scanPages],
])('%s', async (_case, mode, isRecent, used) => {
  const page = { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' }
  used.mockResolvedValue([page])
  filePickers.prefersScanner = isRecent
  await choose('Camera', { cameraPicker: { ...camera, ...mode } })
  expect(onSelectFiles.mock.calls).toEqual([[[{ ...page, scanned: true }]]])
  expect(onClose).toHaveBeenCalledTimes(1)
})

test('without the camera, somebody is led to the settings, if there is something to say', async () => {
  answerCamera.mockResolvedValue('denied')
  await choose('Camera', { cameraPicker: camera })
  expect(showAlert).not.toHaveBeenCalled()
  // The second round renders everything anew, and there must be only one button to find.
  await screen.unmount()
  await choose('Camera', { cameraPicker: { ...camera, permissionCopy: 'We need it' } })
  expect(showAlert).toHaveBeenCalledWith('We need it', undefined, expect.any(Array))
  // Covers both rounds: a refused camera neither delivers files nor ends the picking.
  expect([onSelectFiles, onClose].flatMap(({ mock }) => mock.calls)).toEqual([])
})

// The cancel entry has no action of its own; onClose comes from the sheet's onCancel.
test('cancelling ends the picking', async () => {
  await choose('Cancel', { cameraPicker: camera })
  expect(onClose).toHaveBeenCalledTimes(1)
})
