/*
 * Chooses one sentence and one button label for a day's overtime. Minutes that nobody has approved
 * come first; the request's own status speaks only when there are none, or when a pending request
 * already asks for exactly that many.
 */
import { useTranslation } from '@/core/i18n'
import { minutesToText } from '@/core/text'
import { type OvertimeRequestModel, STATUS } from '@/data/stores/attendance'

/**
 * The statuses that have a text of their own. Any other finds no match below and gives an empty
 * message, instead of a key made up from an unknown word.
 */
const statuses = [STATUS.pending, STATUS.approved, STATUS.rejected] as const

/** What there is to say, and to do, about more hours than were expected on a day. */
export function useOvertimeRequestDisclaimer(
  workedMinutesNotApproved: number,
  request: OvertimeRequestModel | undefined,
): { message: string; button: string } {
  const { t } = useTranslation()
  if (workedMinutesNotApproved === 0 && !request) return { message: '', button: '' }

  // With 90 minutes, a pending request for 1.5 hours says it all, and its status is told below.
  // With 120 minutes, or once that request is no longer pending, the minutes themselves have to be
  // mentioned.
  const isToldApart = !request || request.minutes !== workedMinutesNotApproved || !request.isPending
  if (workedMinutesNotApproved > 0 && isToldApart) {
    const time = minutesToText(workedMinutesNotApproved, true)
    const worked = 'screens.home.clock_in.overtime_reminder.worked_time_not_approved'
    if (!request) {
      return {
        message: t(`${worked}.without_overtime_request`, { time }),
        button: t('screens.home.clock_in.overtime_reminder.create_request'),
      }
    }
    return request.isEditable
      ? {
          message: t(`${worked}.with_overtime_request.editable`, { time }),
          button: t('screens.home.clock_in.overtime_reminder.edit_request'),
        }
      : {
          message: t(`${worked}.with_overtime_request.non_editable`, { time }),
          button: t('screens.home.clock_in.overtime_reminder.see_request'),
        }
  }

  const status = statuses.find(known => known === request?.status)
  return {
    message: status ? t(`screens.home.clock_in.overtime_reminder.${status}_request`) : '',
    button: t('screens.home.clock_in.overtime_reminder.see_request'),
  }
}
