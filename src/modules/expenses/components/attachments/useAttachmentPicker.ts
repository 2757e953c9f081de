import { useTranslation } from '@/core/i18n'
import type { LocalAttachment } from '@/data/stores/files'
import type { PickedFile } from '@/orlim/organisms/documentPicker/types'
import { useDocumentPicker } from '@/orlim/organisms/documentPicker/useDocumentPicker'

import { toAttachment } from './toAttachment'

interface AttachmentPickerOptions {
  /** Files from the scanner come apart from others: one pick may call this twice. */
  onAddAttachments: (attachments: LocalAttachment[], areScanned: boolean) => void
  /** The picking has ended, with files or without. It may be told several times. */
  onClose?: () => void
}

/** Lets somebody add receipts and other papers: scanned, among the pictures, or among the device's files. */
export function useAttachmentPicker({ onAddAttachments, onClose }: AttachmentPickerOptions) {
  const { t } = useTranslation()

  const onSelectFiles = (files: readonly PickedFile[]) => {
    for (const areScanned of [false, true]) {
      const attachments = files.filter(({ scanned = false }) => scanned === areScanned).map(toAttachment)
      if (attachments.length > 0) onAddAttachments(attachments, areScanned)
    }
  }
  const { onPickDocument, ...picks } = useDocumentPicker({
    cameraPicker: {
      selectorCopy: t('screens.timeoff_leave_form.document.options.take_picture'),
      permissionCopy: t('screens.timeoff_leave_form.document.permissions.camera'),
      scanMode: true,
      onSelectFiles,
    },
    imagePicker: {
      selectorCopy: t('screens.timeoff_leave_form.document.options.select_picture'),
      allowsMultipleSelection: true,
      onSelectFiles,
    },
    imagePickerOptions: { allowsEditing: false },
    filePicker: {
      selectorCopy: t('screens.timeoff_leave_form.document.options.select_document'),
      allowsMultipleSelection: true,
      onSelectFiles,
    },
    cancelCopy: t('common.cancel'),
    originalBarStyle: 'dark-content',
    onClose,
  })
  return { onPickAttachment: onPickDocument, ...picks }
}
