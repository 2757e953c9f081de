/*
 * Card on a new sick leave with a checkbox for opting out of the certificate request. The choice
 * lives in the leave's skip_eau_check, not in local state, so it is saved along with the leave.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { useTranslation } from '@/core/i18n'
import type { LeaveModel } from '@/data/stores/timeoff'
import { CheckBox } from '@/orlim/atoms/CheckBox'
import { TextComponent } from '@/orlim/atoms/TextComponent'

import { CertificateCard } from '../CertificateCard'

/** Tells that the insurer will be asked for the certificate, unless the person would rather not. */
export const EauRequest = observer(function EauRequest({ leave }: { leave: LeaveModel }) {
  const { t } = useTranslation()
  // Anything but true, null included, shows as unchecked.
  const isSkipped = leave.get('skip_eau_check') === true
  // Turns an unanswered null into an explicit false once the card has been shown. Only null is
  // replaced, so a true chosen earlier survives when the card mounts again. It is an effect
  // because the model must not be changed while rendering.
  useEffect(() => {
    if (leave.get('skip_eau_check') === null) leave.set({ skip_eau_check: false })
  }, [leave])
  return (
    <CertificateCard>
      <TextComponent accessibilityRole="header" fontSize="20" fontWeight="medium">
        {t('screens.timeoff_leave_form.eau_confirmation.title')}
      </TextComponent>
      <TextComponent color="grey800">
        {t('screens.timeoff_leave_form.eau_confirmation.description')}
      </TextComponent>
      <CheckBox
        isChecked={isSkipped}
        label={t('screens.timeoff_leave_form.eau_confirmation.skip_eau_check')}
        textSize="16"
        style={{ borderBottomWidth: 0, paddingBottom: 0 }}
        onChange={skip_eau_check => leave.set({ skip_eau_check })}
      />
    </CertificateCard>
  )
})
