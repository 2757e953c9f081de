/*
 * Lists the sessions of a course with a mark for attendance and a line for the time. The status is
 * worked out for the current access and picks the mark, and it greys the title of a completed
 * session. A press hands the session to the training store, which is also told to show the detail.
 */
import { View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { useCurrentAccessId } from '@/data/context'
import { ListCard } from '@/orlim/atoms/ListCard'
import type { ColorName } from '@/orlim/foundations/classicTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { ListRow } from '@/orlim/molecules/ListRow'

import { borderedCard } from '../components/borderedCard'
import { Heading } from '../components/Heading'
import { StatusMark } from '../components/StatusMark'
import type { Session as SessionRecord } from '../records/sessions'
import { getSessionStatus, type SessionAttendanceStatus } from '../records/statuses'
import { trainingStore } from '../records/trainingStore'
import { blockStyle } from './blockStyle'

export function SessionList({ sessions }: { sessions: readonly SessionRecord[] }) {
  const { t } = useTranslation()
  return (
    <View style={blockStyle}>
      <Heading>{t('screens.training_detail.sessions')}</Heading>
      <ListCard
        items={sessions}
        contentStyle={borderedCard.outline}
        renderItem={({ item }) => <Session session={item} />}
      />
    </View>
  )
}

/**
 * The empty entry for pending makes StatusMark draw its ring.
 */
const marks: Record<SessionAttendanceStatus, { icon?: GlyphName; color?: ColorName }> = {
  completed: { icon: 'check', color: 'green500' },
  missing: { icon: 'cross', color: 'radical1000' },
  pending: {},
}

/** As the phone itself writes days and times. */
function describeTimes({ startsAt, endsAt }: SessionRecord) {
  // With either end missing, the row has no subtitle.
  if (!startsAt || !endsAt) return undefined
  const [start, end] = [new Date(startsAt), new Date(endsAt)]
  const toDay = (date: Date) =>
    date.toLocaleDateString(undefined, { day: '2-digit', month: '2-digit', year: 'numeric' })
  // The h23 cycle writes midnight as 00:00 and leaves out AM and PM, whatever the phone's
  // language.
  const toTime = (date: Date) =>
    date.toLocaleTimeString(undefined, { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' })
  // The second date appears just when the local days differ: in US English, '03/12/2024 09:00 -
  // 11:00', but '03/12/2024 22:00 - 03/13/2024 02:00'.
  const lastDay = toDay(start) === toDay(end) ? '' : `${toDay(end)} `
  return `${toDay(start)} ${toTime(start)} - ${lastDay}${toTime(end)}`
}

/** One session: whether somebody was there, and when it takes place. */
export function Session({ session }: { session: SessionRecord }) {
  const status = getSessionStatus({ session, accessId: useCurrentAccessId() })
  const { setSelectedSession, setShowSessionDetail } = trainingStore()
  const open = () => {
    // Selected first, so that the detail does not open on an earlier session.
    setSelectedSession(session)
    setShowSessionDetail(true)
  }
  return (
    <ListRow
      leading={<StatusMark {...marks[status]} />}
      title={session.name ?? ''}
      titleProps={{
        numberOfLines: 2,
        fontWeight: 'semibold',
        color: status === 'completed' ? 'grey600' : 'grey1000',
      }}
      subtitle={describeTimes(session)}
      onPress={open}
    />
  )
}
