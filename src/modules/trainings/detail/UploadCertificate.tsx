/*
 * Offers one button that opens a picker with three sources, camera, gallery and files, which all
 * end in the same handler. The handler wraps the picked file in a document, passes it to the
 * upload together with the certificates already there, and tells the outcome in a toast.
 */
import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { currentSession, hasEndedSince } from '@/data/http'
import { DocumentFile } from '@/data/stores/files'
import { Button } from '@/orlim/atoms/Button'
import { useDocumentPicker } from '@/orlim/organisms/documentPicker/useDocumentPicker'
import { useToast } from '@/orlim/organisms/ToastProvider'
import type { FileRecord } from '@/platform/files'

import { uploadCertificate } from '../records/certificateUploads'
import type { TrainingFile } from '../records/files'

interface UploadCertificateProps {
  trainingId: number
  /** Those that are there already. */
  known: readonly TrainingFile[]
}

/** Takes a certificate with the camera, or from the device, and keeps it with the course. */
export function UploadCertificate({ trainingId, known }: UploadCertificateProps) {
  const { t } = useTranslation()
  const showToast = useToast()

  // Takes the first file and ignores others. An empty selection ends here, before anything is
  // logged or uploaded.
  const onSelectFiles = async ([picked]: readonly FileRecord[]) => {
    if (!picked) return
    const { uri, name, type, size } = picked
    // Read before the upload is awaited, so that it stands for the session in which the upload
    // began. Read afterwards, it could already be the next one, and the check below would compare
    // it with itself.
    const session = currentSession()
    const tell = (...toast: Parameters<typeof showToast>) => !hasEndedSince(session) && showToast(...toast)
    log(logEvents.trainings.uploadCertificate)
    try {
      await uploadCertificate(new DocumentFile(uri, name, type, size), trainingId, known)
      tell(t('screens.training_detail.upload_certificate.uploaded'))
    } catch (error) {
      // The error is recorded even when the session has ended meanwhile; only the toast is held
      // back.
      ErrorLogger.trackError(error, { type: 'UploadCertificate' })
      tell(t('screens.training_detail.upload_certificate.error'), 'error')
    }
  }
  const { onPickDocument } = useDocumentPicker({
    cameraPicker: {
      isOnePage: true,
      selectorCopy: t('screens.training_detail.upload_certificate.use_camera'),
      permissionCopy: t('screens.training_detail.upload_certificate.permissions.camera'),
      onSelectFiles,
    },
    imagePicker: {
      selectorCopy: t('screens.training_detail.upload_certificate.choose_from_gallery'),
      onSelectFiles,
    },
    filePicker: {
      selectorCopy: t('screens.training_detail.upload_certificate.choose_from_files'),
      onSelectFiles,
    },
    cancelCopy: t('common.cancel'),
    originalBarStyle: 'dark-content',
  })
  return (
    <Button
      fullWidth
      variant="ghost"
      icon="upload"
      title={t('screens.training_detail.upload_certificate.cta')}
      onPress={onPickDocument}
    />
  )
}
