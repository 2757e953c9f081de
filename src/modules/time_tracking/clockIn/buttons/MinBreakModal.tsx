/*
 * Stands between the press that ends a break and the sending of it. The main answer and closing
 * the modal both let the break go on; the second answer ends it.
 */
import { useTranslation } from '@/core/i18n'
import type { OpenShiftModel } from '@/data/stores/attendance'
import { ActionModal } from '@/orlim/organisms/ActionModal'

interface MinBreakModalProps {
  visible: boolean
  onClose: () => void
  onConfirm: () => void
  /** Minutes */
  minBreakDuration: number
  /**
   * The break so far: of a minimum of 15 minutes, 6 rested leave 9 in the text. Without a
   * duration, the whole minimum remains.
   */
  openShift?: OpenShiftModel
}

/** Asks somebody who has hardly rested whether they really want to go back to work. */
export function MinBreakModal({
  visible,
  onClose,
  onConfirm,
  minBreakDuration,
  openShift,
}: MinBreakModalProps) {
  const { t } = useTranslation()
  // Closes first, so the question is gone before the action begins.
  const confirm = () => {
    onClose()
    onConfirm()
  }
  return (
    <ActionModal
      visible={visible}
      close={onClose}
      title={t('screens.home.clock_in.min_break_alert.title')}
      description={t('screens.home.clock_in.min_break_alert.description', {
        minimum_duration: minBreakDuration,
        remaining_minutes: minBreakDuration - (openShift?.duration ?? 0),
      })}
      cta={t('screens.home.clock_in.min_break_alert.resume')}
      onPress={onClose}
      secondaryCta={t('screens.home.clock_in.min_break_alert.break_end')}
      secondaryCtaOnPress={confirm}
    />
  )
}
