/*
 * Combines a button, the sheet of sources and the attachment picker. A press or the parent's ref
 * opens the sheet, the chosen source starts its picker, and the picker reports through
 * onAddAttachments.
 */
import { type Ref, useImperativeHandle, useRef } from 'react'

import { useTranslation } from '@/core/i18n'
import type { LocalAttachment } from '@/data/stores/files'
import { Button } from '@/orlim/atoms/Button'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { FilesBottomSheet } from './FilesBottomSheet'
import { useAttachmentPicker } from './useAttachmentPicker'

interface AddDocumentProps {
  /** Opens the sheet without a press. */
  ref?: Ref<{ open: () => void }>
  /**
   * Runs before the sheet opens, and only on a press of the button; opening through the ref skips
   * it.
   */
  onPress?: () => void
  onAddAttachments: (attachments: LocalAttachment[], areScanned: boolean) => void
}

/** Opens the sheet that asks where a paper comes from. */
export function AddDocument({ ref, onPress, onAddAttachments }: AddDocumentProps) {
  const { t } = useTranslation()
  const sheet = useRef<BottomSheetHandle>(null)
  const { onPickCamera, onPickFile, onPickImage } = useAttachmentPicker({ onAddAttachments })
  // The parent gets open and nothing else of the sheet. The inner ref is read when open is called,
  // so the handle never needs renewing.
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.open() }), [])

  const handlePress = () => {
    onPress?.()
    sheet.current?.open()
  }
  return (
    <>
      <Button
        variant="dashed"
        icon="file-filled"
        title={t('screens.expenses_group.new.fields.files.add')}
        onPress={handlePress}
      />
      <FilesBottomSheet
        ref={sheet}
        onPickCamera={() => void onPickCamera()}
        onPickFile={() => void onPickFile()}
        onPickImage={() => void onPickImage()}
      />
    </>
  )
}
