/*
 * Asks what to do about an entry that breaks a rest or break rule. The last error in the list
 * picks the texts, and the two buttons hand the decision back to the caller: the main one to look
 * at the entry again, the second to go on. Nothing is saved or closed here, so the caller has to
 * change visible itself.
 */
import { useTranslation } from '@/core/i18n'
import { minutesToTextLong } from '@/core/text'
import { ActionModal } from '@/orlim/organisms/ActionModal'

import { type BreakRuleError, ErrorTypes } from '../records/breakRules'

interface RestTimeModalProps {
  errors: readonly BreakRuleError[]
  visible: boolean
  onClose: () => void
  reviewAndFixShift: () => void
  onConfirm: () => void
}

/**
 * Uses a hook, so it has to run on each render, also while the modal is hidden and there is no
 * error.
 */
function useTexts(error: BreakRuleError | undefined) {
  const { t } = useTranslation()
  const minimum = error?.minimalDuration ?? 0
  switch (error?.error) {
    case ErrorTypes.REST_TIME:
      return {
        title: t('screens.clock_in.rest_time_modal.rest_time_title'),
        description: t('screens.clock_in.rest_time_modal.rest_time_description', {
          period_length: minutesToTextLong(error.periodLength ?? 0),
          minimal_duration: minimum, // "a 30-minute break": the text brings the unit
        }),
        cta: t('screens.clock_in.rest_time_modal.primary_cta_rest'),
        secondaryCta: t('screens.clock_in.rest_time_modal.secondary_cta_rest'),
      }
    // Here the minimum becomes a text with its unit, while the rest time above passes the bare
    // number.
    case ErrorTypes.BREAK_MINIMUM:
      return {
        title: t('screens.clock_in.rest_time_modal.break_minimum_title'),
        description: t('screens.clock_in.rest_time_modal.break_minimum_description', {
          minimal_duration: minutesToTextLong(minimum),
        }),
        cta: t('screens.clock_in.rest_time_modal.primary_cta_break'),
        secondaryCta: t('screens.clock_in.rest_time_modal.secondary_cta_break'),
      }
    // No error, or one of another kind, gives empty texts and no second label.
    default:
      return { title: '', description: '', cta: '' }
  }
}

/** The entry leaves too little time to rest. It can be saved all the same. */
export const RestTimeModal = ({
  errors,
  visible,
  onClose,
  reviewAndFixShift,
  onConfirm,
}: RestTimeModalProps) => (
  <ActionModal
    {...useTexts(errors.at(-1))}
    visible={visible}
    close={onClose}
    onPress={reviewAndFixShift}
    secondaryCtaOnPress={onConfirm}
  />
)
