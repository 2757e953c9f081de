/*
 * Fills the sheet of one session from three sources: the session itself, its files, and the right
 * to change the attendance. A skeleton stands in until both questions have been answered once. The
 * attendance record of the current person then decides about the callout at the top and the
 * buttons at the bottom. A chosen status goes to the update hook with the id of that record, and
 * the new state comes back through the observed data.
 */
import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { useCurrentAccessId } from '@/data/context'
import { Callout } from '@/orlim/atoms/Callout'
import { Card } from '@/orlim/atoms/Card'
import { ListCard } from '@/orlim/atoms/ListCard'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { MissingParts } from '@/orlim/molecules/MissingParts'
import { useShieldAfter } from '@/orlim/stores/secondTapStore'

import { borderedCard } from '../../components/borderedCard'
import { FileRow } from '../../components/FileRow'
import { MeetingButton, Place } from '../../components/Place'
import { useSessionFiles } from '../../records/files'
import type { Session } from '../../records/sessions'
import { findAttendance } from '../../records/statuses'
import { trainingStore } from '../../records/trainingStore'
import { useUpdateSessionAttendances } from '../../records/useUpdateSessionAttendances'
import { AttendanceButtons } from './AttendanceButtons'
import { DateElement } from './DateElement'
import { SessionDetailSkeleton } from './SessionDetailSkeleton'
import { useAttendancePermission } from './useAttendancePermission'

interface SessionDetailContentProps {
  training: { id: number; name?: string | null }
  session: Session
}

/**
 * Only these two statuses have a callout. The keys also complete the translation key of its text,
 * so a new entry needs a text of the same name.
 */
const verdicts = {
  completed: { variant: 'success', iconName: 'check' },
  missing: { variant: 'error', iconName: 'cross' },
} as const

/**
 * Null becomes undefined here. With both moments undefined, DateElement shows the session as one
 * without a date.
 */
const read = (moment: string | null) => (moment ? DateTime.fromISO(moment) : undefined)

/** One session: when and where, what there is to read, and whether the person was there. */
export const SessionDetailContent = observer(function SessionDetailContent({
  training,
  session,
}: SessionDetailContentProps) {
  const { t } = useTranslation()
  // The rest of the answer is kept as one object, because its loading state is read below and
  // MissingParts takes it whole. The permission is handled in the same way.
  const { sessionFiles, ...files } = useSessionFiles({
    trainingId: training.id,
    sessionId: session.id,
    visibility: true,
  })
  const { hasAttendancePermissions, ...permission } = useAttendancePermission()
  const { isUpdating, updateSessionAttendances } = useUpdateSessionAttendances()
  // Looked up in the session on each render, so it follows the session passed in. Without a record
  // there is neither a callout nor a button.
  const attendance = findAttendance(session, useCurrentAccessId())
  const isBusy = isUpdating(attendance?.id)
  const status = attendance?.status
  // Narrows the status to the keys of the table above. 'pending', null and a missing record all
  // end up as undefined.
  const verdict = status === 'completed' || status === 'missing' ? status : undefined

  // A change moves all of it, and the second of two taps would open a file. It shows before the buttons are back.
  useShieldAfter(`${status} ${isBusy}`)

  // Logged on mounting, even while the skeleton is still shown, and again after each change of
  // status. Whatever has no verdict is logged as 'pending', a missing record too.
  useEffect(() => {
    log(logEvents.trainings.viewSessionDetail, { training_session_attendance: verdict ?? 'pending' })
  }, [status, verdict])

  // What has been shown once stays: a later question must not take it away.
  const isReady = !files.loading && !permission.loading
  // Starts out true when both answers are already there, and then no skeleton appears at all.
  // Nothing sets it back to false, so a reload with `isReady` false again still passes the return
  // below.
  const [wasReady, setWasReady] = useState(isReady)
  // Set during the render, which React allows for a component's own state: it renders again at
  // once. The check of `wasReady` is what keeps this from going on without end.
  if (isReady && !wasReady) setWasReady(true)
  // One open question is enough for the skeleton: with the files there and the permission still
  // loading, it stays. This return has to come after the hooks, as React needs the same ones on
  // each render.
  if (!isReady && !wasReady) return <SessionDetailSkeleton />

  // Both go to the file rows. Opening a file puts the sheet away, so that it does not lie over the
  // file, and closing the file sets the flag that shows it again.
  const { closeSessionDetail, setShowSessionDetail } = trainingStore()
  return (
    <View style={styles.column}>
      {verdict && (
        <Callout
          compact
          {...verdicts[verdict]}
          description={t(`screens.training_session.session_status.${verdict}`)}
        />
      )}
      <View style={styles.title}>
        <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold">
          {session.name}
        </TextComponent>
        <View style={styles.training}>
          <View style={styles.book}>
            <TokenIcon name="book" size="s20" color="grey800" />
          </View>
          <TextComponent fontSize="16" fontWeight="semibold" color="grey800" style={styles.trainingName}>
            {training.name}
          </TextComponent>
        </View>
      </View>
      <Card style={[borderedCard.outline, borderedCard.content]}>
        <DateElement startsAt={read(session.startsAt)} endsAt={read(session.endsAt)} />
        <SessionPlace session={session} />
      </Card>
      {!!sessionFiles?.length && (
        <View style={styles.materials}>
          <TextComponent accessibilityRole="header" fontSize="16" fontWeight="semibold">
            {t('screens.training_session.lesson_materials')}
          </TextComponent>
          <ListCard
            items={sessionFiles}
            contentStyle={borderedCard.outline}
            renderItem={({ item }) => (
              <FileRow file={item} onOpen={closeSessionDetail} onClose={() => setShowSessionDetail(true)} />
            )}
          />
        </View>
      )}
      <MissingParts questions={[files, permission]} />
      {attendance && hasAttendancePermissions && (
        <AttendanceButtons
          status={attendance.status}
          isBusy={isBusy}
          onChange={chosen =>
            void updateSessionAttendances({ ids: [attendance.id], status: chosen, trainingId: training.id })
          }
        />
      )}
    </View>
  )
})

/** A session that isn't wholly online has a room to go to. */
function SessionPlace({ session: { modality, link, location } }: { session: Session }) {
  // Only 'online' leads to the link and the meeting button. Any other modality, 'mixed' and null
  // among them, shows the location.
  const { t } = useTranslation()
  if (modality !== 'online') {
    return <Place isOnline={false} title={t('screens.training_session.on_site')} lines={[location]} />
  }
  return (
    <>
      <Place isOnline title={t('screens.training_session.online')} lines={[link]} />
      <MeetingButton title={t('screens.training_session.view_session')} link={link} />
    </>
  )
}

const styles = StyleSheet.create({
  column: {
    gap: dimensions.s24,
    paddingTop: dimensions.s8,
    paddingHorizontal: dimensions.s20,
    paddingBottom: dimensions.s16,
  },
  title: { gap: dimensions.s4 },
  training: { flexDirection: 'row', alignItems: 'flex-start', gap: dimensions.s8 },
  book: { marginTop: dimensions.s2 }, // beside the first line of a long name
  trainingName: { flexShrink: 1 },
  materials: { gap: dimensions.s12 },
})
