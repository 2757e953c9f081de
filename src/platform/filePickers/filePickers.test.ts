/*
 * Checks how the phone's pickers turn scanned pages and library pictures into file records, with
 * mocks in place of the real screens.
 */
import * as ImagePicker from 'expo-image-picker'

import { nativeDevice } from '../nativeDevice'
import { filePickers } from '.'

// Jest lifts these calls above the imports, so `filePickers` already loads with the mocks.
jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }))
jest.mock('../nativeDevice', () => ({ nativeDevice: { scanPages: jest.fn() } }))

test('each scanned page is a picture of its own; a closed scanner leaves none', async () => {
  const scanPages = jest.mocked(nativeDevice!.scanPages)
  scanPages.mockResolvedValueOnce(['file:///scans/1.jpg', 'file:///scans/2.jpg']).mockResolvedValueOnce([])
  expect(await filePickers.scanPages()).toEqual([
    { uri: 'file:///scans/1.jpg', name: '1.jpg', type: 'image/jpeg' },
    { uri: 'file:///scans/2.jpg', name: '2.jpg', type: 'image/jpeg' },
  ])
  // The empty list is still an answer: only a missing one makes `scanPages` fall back to the
  // camera.
  expect(await filePickers.scanPages()).toEqual([])
})

test('a picture keeps the name and the kind that the library knows, and takes the address’s name without one', async () => {
  const asset = { width: 1, height: 1, type: 'image' as const }
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue({
    canceled: false,
    assets: [
      { ...asset, uri: 'content://media/31', fileName: 'Beach.heic', mimeType: 'image/heic' },
      { ...asset, uri: 'file:///cache/a.png' },
    ],
  })
  // `toEqual` passes over undefined properties, so the `size` that these assets lack needs no
  // mention.
  expect(await filePickers.pickPictures()).toEqual([
    { uri: 'content://media/31', name: 'Beach.heic', type: 'image/heic' },
    { uri: 'file:///cache/a.png', name: 'a.png', type: undefined },
  ])
})
