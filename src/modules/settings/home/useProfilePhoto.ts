/*
 * Opens a picker for the own profile photo and carries out what is chosen there. `editPhoto`
 * starts it; a picked file or a removal then goes to `change`, which shows the app as busy and
 * sends the fields through `changeAccess`. That one also looks again when the answer was lost.
 * Success and failure both end in a toast, and a failure is tracked as well.
 */
import { log, logEvents } from '@/core/analytics'
import { useSingleRun } from '@/core/hooks'
import { type TranslationKey, useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { PreviewFileType, ROUTES, useStackNavigation } from '@/core/navigation'
import { getCurrentAccess, useAccessActions, useCurrentAccess } from '@/data/context'
import { employeeStore } from '@/data/stores/people'
import { useCanEditPersonal } from '@/modules/personal_data'
import { useDocumentPicker } from '@/orlim/organisms/documentPicker/useDocumentPicker'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { loadingStore } from '@/orlim/stores/loadingStore'
import type { FileRecord } from '@/platform/files'

import { changeAccess } from '../records/changeAccess'

/** The app is busy for so long at most: a photo for an avatar is small. */
const LONGEST_UPLOAD = 60_000

/**
 * Takes what follows the last dot: 'me.beach.png' gives 'image/png'.
 */
const typeOf = (name: string) => `image/${name.slice(name.lastIndexOf('.') + 1)}`

/** Offers to look at the own photo, to take another one, and to remove it. For an observer. */
export function useProfilePhoto() {
  const { t } = useTranslation()
  const showToast = useToast()
  const { navigate } = useStackNavigation()
  const { id, avatarFull } = useCurrentAccess({ cacheOnly: true }) ?? {}
  const { updateAccess } = useAccessActions(id)
  const canEdit = useCanEditPersonal(employeeStore().current)
  const { run } = useSingleRun()

  const change = (
    fields: Parameters<typeof updateAccess>[0],
    texts: { success: TranslationKey; failure: TranslationKey },
  ) =>
    run(async () => {
      loadingStore().setLoading(true)
      const wantsPhoto = !fields.removeAvatar
      // This is the photo as of the last render, before the request. The check after a lost answer
      // compares it with the access as it is by then.
      const hadPhoto = !!avatarFull
      try {
        // Only an upload gets the longer limit. The second function is asked when the answer was
        // lost: a first photo (true against false) is confirmed by an address being there now, a
        // removal (false against true) by its absence. For a replacement (true against true) it
        // says no, so the error goes on to the `catch`.
        const isChanged = await changeAccess(
          () => updateAccess(fields, wantsPhoto ? { limit: LONGEST_UPLOAD } : undefined),
          // Whether one photo has taken another's place can't be told from their addresses.
          () => wantsPhoto !== hadPhoto && wantsPhoto === !!getCurrentAccess()?.avatarFull,
        )
        // A plain no from the platform becomes an error here, so that it is tracked and told like
        // any other failure.
        if (!isChanged) throw new Error('The platform left the photo as it was')
        showToast(t(texts.success))
      } catch (error) {
        ErrorLogger.trackError(error, { hint: 'Changing the profile photo' })
        showToast(t(texts.failure), 'error')
      } finally {
        // In `finally`, because the app would otherwise stay busy after a failure.
        loadingStore().setLoading(false)
      }
    })

  const onImageSelected = ([file]: readonly FileRecord[]) => {
    // An empty selection leaves `file` undefined, and nothing is sent.
    if (!file) return
    const { uri, name } = file
    void change(
      { avatar: { uri, name, type: typeOf(name) } },
      {
        success: 'screens.settings.action_sheet.success.upload_photo',
        failure: 'screens.settings.action_sheet.errors.upload_photo',
      },
    )
  }
  const onImageRemoval = () =>
    void change(
      { removeAvatar: true },
      {
        success: 'screens.settings.action_sheet.success.delete_photo',
        failure: 'screens.settings.action_sheet.errors.delete_photo',
      },
    )

  // An entry left undefined isn't offered: looking needs a photo, while adding and removing need
  // `canEdit`. The square crop and the low quality keep the upload small, which `LONGEST_UPLOAD`
  // counts on.
  const { onPickDocument } = useDocumentPicker({
    seeImage: avatarFull
      ? {
          selectorCopy: t('screens.settings.action_sheet.view_original'),
          action: () => navigate(ROUTES.previewModal, { localUri: avatarFull, type: PreviewFileType.image }),
        }
      : undefined,
    imagePicker: canEdit
      ? { selectorCopy: t('screens.settings.action_sheet.add_new_photo'), onSelectFiles: onImageSelected }
      : undefined,
    imagePickerOptions: { allowsEditing: true, aspect: [1, 1], quality: 0.2 },
    removeImage: canEdit
      ? { selectorCopy: t('screens.settings.action_sheet.delete_photo'), action: onImageRemoval }
      : undefined,
    cancelCopy: t('common.cancel'),
    originalBarStyle: 'dark-content',
  })

  const editPhoto = () => {
    log(logEvents.settings.editProfilePicture)
    onPickDocument()
  }
  return { editPhoto }
}
