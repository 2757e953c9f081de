/*
 * Shows either two direct answers or one button that opens a sheet to change an answer. It keeps
 * no state of its own: a press hands the chosen status to the caller, and the buttons change once
 * a new status comes back as a prop.
 */
import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { ButtonRow } from '@/orlim/molecules/ButtonRow'
import { useActionSheet } from '@/orlim/organisms/ActionSheetProvider'

import type { SessionAttendanceStatus } from '../../records/statuses'

interface AttendanceButtonsProps {
  /**
   * Only 'pending' brings up the two answers. Everything else, null included, gets the update
   * button.
   */
  status: string | null
  /**
   * Disables the buttons while a change is under way, so that no second one starts from here.
   */
  isBusy: boolean
  onChange: (status: SessionAttendanceStatus) => void
}

/** Whether somebody was there: asked for as long as it is open, and to be put right afterwards. */
export function AttendanceButtons({ status, isBusy, onChange }: AttendanceButtonsProps) {
  const { t } = useTranslation()
  const showActionSheet = useActionSheet()

  if (status === 'pending') {
    return (
      <ButtonRow>
        <Button
          variant="ghost"
          title={t('screens.training_session.not_attended_button')}
          enabled={!isBusy}
          onPress={() => onChange('missing')}
        />
        <Button
          title={t('screens.training_session.attended_button')}
          enabled={!isBusy}
          onPress={() => onChange('completed')}
        />
      </ButtonRow>
    )
  }
  // The last option has no handler, so cancelling leaves the status as it is.
  const handleUpdate = () =>
    showActionSheet({
      options: [
        {
          label: t('screens.training_session.update_status_action_sheet.clear_selection'),
          // Clearing is a change like the others: back to 'pending', which brings the two answers
          // back.
          onPress: () => onChange('pending'),
        },
        {
          label: t('screens.training_session.update_status_action_sheet.attended'),
          onPress: () => onChange('completed'),
        },
        {
          label: t('screens.training_session.update_status_action_sheet.not_attended'),
          isDestructive: true,
          onPress: () => onChange('missing'),
        },
        { label: t('screens.training_session.update_status_action_sheet.cancel') },
      ],
    })
  return (
    <Button
      fullWidth
      variant="ghost"
      title={t('screens.training_session.update_attendance_button')}
      enabled={!isBusy}
      onPress={handleUpdate}
    />
  )
}
