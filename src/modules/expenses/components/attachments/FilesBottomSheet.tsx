/*
 * Offers three places to take a file from, and logs what is done with the sheet. A tap on an
 * entry, like the opening and closing of the sheet, runs through one wrapper that logs first and
 * then calls the handler from the props. The sheet picks nothing itself: the caller opens it by
 * `ref` and does the picking in the handlers.
 */
import type { Ref } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ActionsBottomSheet } from '@/orlim/organisms/ActionsBottomSheet'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

interface FilesBottomSheetProps {
  ref: Ref<BottomSheetHandle>
  onPickCamera: () => void
  onPickImage: () => void
  onPickFile: () => void
  onOpen?: () => void
  onClose?: () => void
}

/** Asks where a file is to come from; `useAttachmentPicker` goes there. */
export function FilesBottomSheet({
  ref,
  onPickCamera,
  onPickImage,
  onPickFile,
  onOpen,
  onClose,
}: FilesBottomSheetProps) {
  const { t } = useTranslation()
  // Returns a handler and doesn't log while rendering. `next` may be missing, so without `onOpen`
  // or `onClose` the event is logged all the same.
  const logged = (event: string, next?: () => void) => () => {
    log(event)
    next?.()
  }
  const { expenses } = logEvents
  return (
    <ActionsBottomSheet
      ref={ref}
      label={t('screens.expenses_group.new.fields.files.add')}
      onOpen={logged(expenses.openFileContextMenu, onOpen)}
      onClose={logged(expenses.closeFileContextMenu, onClose)}
      actions={[
        {
          label: t('screens.timeoff_leave_form.document.options.take_picture'),
          onPress: logged(expenses.pickCameraOnFileContextMenu, onPickCamera),
        },
        {
          label: t('screens.timeoff_leave_form.document.options.select_picture'),
          onPress: logged(expenses.pickImageOnFileContextMenu, onPickImage),
        },
        {
          label: t('screens.timeoff_leave_form.document.options.select_document'),
          onPress: logged(expenses.pickFileOnFileContextMenu, onPickFile),
        },
      ]}
    />
  )
}
