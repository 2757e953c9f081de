/*
 * Offers the camera, the picture library and the file system as sources behind one action sheet,
 * and brings what they return into one shape. Each source waits for its platform picker, completes
 * type and name with withType, and passes the files to that source's own onSelectFiles. A failing
 * picker is logged by reporting, so the promise that a caller gets is fulfilled even then, and the
 * steps after the failure are skipped.
 */
import { StatusBar } from 'react-native'

import { t } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { PermissionStatus } from '@/core/permissions'
import { getMimetypeByName, mimetypeList, withExtension } from '@/core/files'
import { useActionSheet } from '@/orlim/organisms/ActionSheetProvider'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { loadingStore } from '@/orlim/stores/loadingStore'
import { showAlert } from '@/platform/alert'
import { cameraAccess } from '@/platform/camera'
import { filePickers } from '@/platform/filePickers'
import type { FileRecord } from '@/platform/files'
import { linking } from '@/platform/linking'

import type { DocumentPickerOptions, PickedFile } from './types'

/**
 * Not every picker knows what kind of file it hands over, and not every name says it, by which the platform, and whoever
 * opens the file, will know.
 */
const withType = (file: FileRecord): PickedFile => {
  // An empty type counts as missing too, hence || and not ??: Notes.md with type '' becomes
  // text/markdown. The name is completed from the type found here, so the type has to come first.
  const type = file.type || getMimetypeByName(file.name)
  return { ...file, type, name: withExtension(file.name, type) }
}

/** Nobody is told that a picker has failed: the system's own screen has shown it. */
const reporting =
  (hint: string, pick: () => Promise<void>): (() => Promise<void>) =>
  () =>
    pick().catch(error => ErrorLogger.trackError(error, { type: 'DocumentPicker', hint }))

/**
 * Only the second button leads to the settings. Nothing is picked afterwards; the camera has to be
 * chosen again.
 */
const askForSettings = (title: string) =>
  showAlert(title, undefined, [
    { text: t('common.cancel'), style: 'cancel' },
    { text: t('common.allow'), onPress: () => void linking.openSettings() },
  ])

/**
 * Lets somebody choose files: with the camera, among the pictures, among the device's files. `onPickDocument` asks
 * where from; the other three begin at once.
 */
export function useDocumentPicker({
  cameraPicker,
  cameraPickerOptions,
  imagePicker,
  imagePickerOptions,
  filePicker,
  seeImage,
  removeImage,
  cancelCopy,
  originalBarStyle = 'light-content',
  onClose = () => {},
}: DocumentPickerOptions) {
  const showActionSheet = useActionSheet()
  const showToast = useToast()

  const onPickCamera = reporting('camera', async () => {
    const {
      permissionCopy,
      scanMode = false,
      isOnePage,
      allowsMultipleSelection,
      onSelectFiles,
    } = cameraPicker ?? {}
    // A refusal returns before onClose, with or without the alert.
    if ((await cameraAccess.requestPermission()) !== PermissionStatus.GRANTED) {
      if (permissionCopy) askForSettings(permissionCopy)
      return
    }
    // Either is enough: the caller may insist on the scanner, or the device may prefer it.
    const isScanning = scanMode || filePickers.prefersScanner
    // isOnePage reaches only the scanner, and cameraPickerOptions only the plain camera, where
    // they override allowsMultipleSelection because they are spread last.
    const pictures = isScanning
      ? await filePickers.scanPages({ isOnePage })
      : await filePickers.takePicture({ allowsMultipleSelection, ...cameraPickerOptions })
    // A scanner closed without pages reports no files at all, while a plain camera closed without
    // a picture reports an empty list. onClose follows in both cases.
    if (pictures.length > 0 || !isScanning)
      onSelectFiles?.(pictures.map(picture => ({ ...withType(picture), scanned: true })))
    onClose()
  })

  const onPickImage = reporting('pictures', async () => {
    const { allowsMultipleSelection, onSelectFiles } = imagePicker ?? {}
    StatusBar.setBarStyle('light-content', true)
    // The bar style is put back in finally, so that a failing picker doesn't leave the screen with
    // the library's style.
    const pictures = await filePickers
      .pickPictures({ allowsMultipleSelection, ...imagePickerOptions })
      .finally(() => StatusBar.setBarStyle(originalBarStyle, true))
    onClose()
    if (pictures.length === 0) return
    onClose()
    onSelectFiles?.(pictures.map(withType))
  })

  const onPickFile = reporting('files', async () => {
    const { allowsMultipleSelection, onSelectFiles } = filePicker ?? {}
    // Called by the picker once something is chosen, perhaps well before the files are there.
    const onChosen = () => loadingStore().setLoading(true) // or a form could be saved without them
    const files = await filePickers
      .pickFiles({ allowsMultipleSelection, onChosen })
      .catch((error: unknown) => {
        // The loading flag tells the two failures apart: it is set only after a choice. This must
        // be read before the finally below clears it.
        if (loadingStore().loading) showToast(t('common.error'), 'error') // it was chosen, and can't be loaded
        // Thrown on so that the failure is logged and the code below doesn't run without files.
        throw error
      })
      .finally(() => loadingStore().setLoading(false))
    if (files.length === 0) return
    // Types are completed before the check, or a known file whose picker gave no type would be
    // refused. Each refused file shows its own toast, and the others go on.
    const accepted = files.map(withType).filter(({ type }) => {
      const isKnown = mimetypeList.includes(type ?? '')
      if (isKnown) onClose()
      else showToast(t('screens.documents.file_not_supported'), 'error')
      return isKnown
    })
    // The list is empty when all the chosen files were refused.
    onSelectFiles?.(accepted)
  })

  // Entries without a label are dropped, so a source without a selectorCopy is missing from the
  // sheet, though its own function can still be called directly.
  const onPickDocument = () =>
    showActionSheet({
      options: [
        { label: seeImage?.selectorCopy, onPress: seeImage?.action },
        { label: cameraPicker?.selectorCopy, onPress: () => void onPickCamera() },
        { label: imagePicker?.selectorCopy, onPress: () => void onPickImage() },
        { label: filePicker?.selectorCopy, onPress: () => void onPickFile() },
        { label: removeImage?.selectorCopy, onPress: removeImage?.action, isDestructive: true },
        { label: cancelCopy },
      ].flatMap(({ label, ...option }) => (label ? [{ label, ...option }] : [])),
      onCancel: onClose,
    })

  return { onPickDocument, onPickCamera, onPickImage, onPickFile }
}
