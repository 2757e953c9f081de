import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { Form } from '@/orlim/organisms/formKit/Form'

import { EndDate, StartDate, type UnitFormProps } from './LeaveDates'

/** Until somebody has picked it, a last day that there is to be is an empty text; null would ask for none. */
const NOT_PICKED = ''

export const DaysForm = observer(function DaysForm(props: UnitFormProps) {
  const { t } = useTranslation()
  const { leave, errors } = props
  const isEndless = leave.get('finish_on') === null
  return (
    <Form>
      <StartDate {...props} />
      {!isEndless && <EndDate {...props} />}
      {leave.leaveType?.allowEndless && (
        <Form.Switch
          label={t('screens.timeoff_leave_form.form_content.no_end_date')}
          errors={isEndless ? errors.finish_on : undefined}
          value={isEndless}
          onValueChange={isOn => leave.set({ finish_on: isOn ? null : NOT_PICKED })}
        />
      )}
    </Form>
  )
})
