/*
 * Turns a course into a list row. Its status is worked out from the sessions and the access id,
 * and the next session supplies the line below the title. That line passes through a last step
 * which puts word joiners around a hyphen between two digits, as in 10:00-11:30, so that it cannot
 * break there.
 */
import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { ListRow } from '@/orlim/molecules/ListRow'

import { StatusMark } from '../components/StatusMark'
import {
  getNextSessionByTrainingSessions,
  getTrainingStatus,
  type TrainingAttendanceStatus,
} from '../records/statuses'
import type { PlannedSession, Training } from '../records/trainings'
import { useCalculateDates } from './useCalculateDates'

interface TrainingCardProps {
  training: Training
  accessId: number | undefined
  onPress: () => void
}

/** A line may end before the times, but not between them. */
const keepTimesTogether = (text: string) => text.replace(/(\d)-(?=\d)/g, '$1\u2060-\u2060')

/** When the next session takes place, unless the course is done or nothing is planned. */
function useSubtitle(sessions: readonly PlannedSession[], status: TrainingAttendanceStatus) {
  const { t } = useTranslation()
  const { formatedMonthDay, formatedTime, formatedEnd } = useCalculateDates()
  // The empty object stands in when no session is next; both moments are then undefined and the
  // line is left out.
  const { startsAt, endsAt } = getNextSessionByTrainingSessions(sessions) ?? {}
  if (!startsAt || status === 'completed') return undefined

  const date = formatedMonthDay(startsAt)
  const start = formatedTime(startsAt)
  // With no end there is no span to word, so date and start are simply joined.
  if (!endsAt) return `${date}, ${start}`
  const dateEnd = formatedMonthDay(endsAt)
  const end = formatedTime(endsAt)
  // A course not yet begun has its own wording, with one date and an end worked out from both
  // moments.
  if (status === 'notStarted') {
    return t('screens.trainings_list.training_card.start_session', {
      date,
      start,
      end: formatedEnd(startsAt, endsAt),
    })
  }
  // Compares the dates as they will be read. From 09:00 to 17:00 on one day the date stands once;
  // from 22:00 to 01:00 the next day both dates are named.
  return date === dateEnd
    ? t('screens.trainings_list.training_card.next_session', { date, start, end })
    : t('screens.trainings_list.training_card.next_session_different_dates', {
        dateStart: date,
        dateEnd,
        start,
        end,
      })
}

/**
 * A status that is neither under way nor completed falls through to the bare mark.
 */
function ProgressIcon({ status }: { status: TrainingAttendanceStatus }) {
  if (status === 'inProgress') return <TokenIcon name="in-progress" size="s24" color="tangerine1000" />
  return status === 'completed' ? <StatusMark icon="check" color="green500" /> : <StatusMark />
}

/** One course: how far it has come, and when it goes on. */
export function TrainingCard({ training, accessId, onPress }: TrainingCardProps) {
  // Worked out once and shared, so that icon, title colour and subtitle agree.
  const status = getTrainingStatus({ sessions: training.sessions, accessId })
  const subtitle = useSubtitle(training.sessions, status)
  return (
    <ListRow
      leading={<ProgressIcon status={status} />}
      title={training.name ?? ''}
      titleProps={{
        numberOfLines: 2,
        fontWeight: 'semibold',
        color: status === 'completed' ? 'grey600' : 'grey1000',
      }}
      below={
        subtitle ? <TextComponent color="grey800">{keepTimesTogether(subtitle)}</TextComponent> : undefined
      }
      onPress={onPress}
    />
  )
}
