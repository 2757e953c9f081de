/*
 * Edits the note of a shift or of an edit request and writes every change of the text straight
 * into that record.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'

import { NoteCard } from '@/orlim/molecules/NoteCard'
import { isEditRequest, type TimesheetRecord } from '../../records/timesheetRecord'

interface ObservationsProps {
  shift: TimesheetRecord
  isReadOnly: boolean
}

export const Observations = observer(function Observations({ shift, isReadOnly }: ObservationsProps) {
  const { t } = useTranslation()
  // The saved note decides what an emptied field means. If "Late" was saved, the empty text is
  // stored and so deletes it; if null was saved, null is put back and the record is as before.
  const { observations: saved } = shift.committedAttributes
  return (
    <NoteCard
      label={t('screens.clock_in.shift_form.form_content.observations')}
      placeholder={t('screens.clock_in.shift_form.form_content.description')}
      value={isEditRequest(shift) ? shift.get('observations') : shift.get('observations')}
      isReadOnly={isReadOnly}
      // A note that is taken back before it was ever saved is no change.
      onChangeText={text => shift.set({ observations: text || saved ? text : saved })}
    />
  )
})
