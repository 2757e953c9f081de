import { useTranslation } from '@/core/i18n'
import { Callout } from '@/orlim/atoms/Callout'
import { ActionModal } from '@/orlim/organisms/ActionModal'

interface MoveToTrashBinModalProps {
  filename: string
  visible: boolean
  onClose: () => void
  /** Leaves the question open: the caller hides it. */
  onConfirm: () => void
  /** The platform is being asked: the button is dead. */
  isMoving?: boolean
  /** People are still asked to sign the document. */
  signaturesAlert?: boolean
}

export function MoveToTrashBinModal({
  filename,
  visible,
  onClose,
  onConfirm,
  isMoving = false,
  signaturesAlert = false,
}: MoveToTrashBinModalProps) {
  const { t } = useTranslation()
  return (
    <ActionModal
      visible={visible}
      close={onClose}
      title={t('screens.documents.move_to_trash_bin_modal.title')}
      description={t('screens.documents.move_to_trash_bin_modal.description', { filename })}
      content={
        signaturesAlert && (
          <Callout
            compact
            variant="warning"
            iconName="alert-sign"
            description={t('screens.documents.move_to_trash_bin_modal.alert')}
          />
        )
      }
      cta={t('screens.documents.move_to_trash_bin_modal.button')}
      isBusy={isMoving}
      onPress={onConfirm}
    />
  )
}
