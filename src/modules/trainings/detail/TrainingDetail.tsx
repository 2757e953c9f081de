/*
 * Loads the course named in the route and lays out its banner, sessions, content and certificates
 * in one column. The inner component holds the data and effects, so the outer one can replace it
 * whole when the id changes. Which session lies open is not passed down: the route hook writes it
 * to the training store, and the sheet at the end of the column reads it from there. Coming back
 * to the screen runs the refresh.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { useCurrentAccessId } from '@/data/context'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { getNextSessionByTrainingSessions, getTrainingStatus } from '../records/statuses'
import { useTrainingDetailData } from '../records/useTrainingDetailData'
import { Banner } from './Banner'
import { Certificates } from './Certificates'
import { SessionDetail } from './session/SessionDetail'
import { SessionList } from './SessionList'
import { TrainingContent } from './TrainingContent'
import { TrainingDetailSkeleton } from './TrainingDetailSkeleton'
import { useRouteSession } from './useRouteSession'

/** One course: its sessions, what there is to read, and the certificates. */
export default function TrainingDetail() {
  const { t } = useTranslation()
  // An id that is absent or not a number becomes NaN, which is equal to no id.
  const id = Number(useScreenParams(ROUTES.trainingDetail).id)
  return (
    <ScreenProvider removeSpacing title={t('screens.training_detail.title')}>
      {/* A link may lead from one course to another on the same screen. */}
      <Training key={id} id={id} />
    </ScreenProvider>
  )
}

function Training({ id }: { id: number }) {
  const { t } = useTranslation()
  const accessId = useCurrentAccessId()
  // A failure and a training can be there together. Then the column shows what has arrived, with
  // the smaller form of the failure in it.
  const { training, sessions, loading, hasFailed, retry, ...data } = useTrainingDetailData(id)
  useRouteSession(data.getSessionById)
  useOnReturn(data.refresh)

  // The empty list logs one view per mounted course. Another id means another key, so the next
  // course mounts anew and is logged as well.
  useEffect(() => {
    log(logEvents.trainings.viewCourseDetail)
  }, [])

  // For when there is no training: a failure offers another try, an answer without the course says
  // that none was found.
  const renderUnknown = () =>
    hasFailed ? (
      <LoadFailure onRetry={retry} />
    ) : (
      <CenteredMessage content={t('screens.trainings_list.no_trainings_found')} />
    )

  return (
    <Screen loading={loading} skeleton={<TrainingDetailSkeleton />}>
      {training ? (
        <View style={styles.column}>
          <Banner
            status={getTrainingStatus({ sessions, accessId })}
            training={training}
            duration={data.areSessionsMissing ? undefined : data.duration}
            nextSession={getNextSessionByTrainingSessions(sessions)}
          />
          {sessions.length > 0 && <SessionList sessions={sessions} />}
          {hasFailed && <LoadFailure isPart onRetry={retry} />}
          <TrainingContent
            training={training}
            competencies={data.competencies}
            trainingFiles={data.trainingFiles}
          />
          <Certificates trainingId={id} certificates={data.certificates} />
          <SessionDetail training={training} sessions={sessions} />
        </View>
      ) : (
        renderUnknown()
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({ column: { gap: dimensions.s24 } })
