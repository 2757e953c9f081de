/*
 * Draws the screen that lists somebody's trainings, with a search field and, above the list, the
 * next session they are expected at. What is typed is held in state and reaches the query only
 * after a pause. The answer is copied and sorted, and the sorted list feeds both the cards and the
 * choice of the next session. Coming back to the screen renders it again and repeats the question,
 * because what is next depends on the clock as well as on the records.
 */
import { type PropsWithChildren, useEffect, useMemo, useReducer, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useDebounce, useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { useCurrentAccessId } from '@/data/context'
import { ListCard } from '@/orlim/atoms/ListCard'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { borderedCard } from '../components/borderedCard'
import { Heading } from '../components/Heading'
import { useMyTrainingDatatable } from '../records/trainings'
import { NextSessionCard } from './NextSessionCard'
import { getNextSessionByTrainings, sortTrainings } from './order'
import { TrainingCard } from './TrainingCard'
import { TrainingsListSkeleton } from './TrainingsListSkeleton'

const TYPING_PAUSE = 550

/** The courses that somebody takes, and where they are expected next. */
export default function TrainingsList() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const accessId = useCurrentAccessId()
  const [typed, setTyped] = useState('')
  // `typed` changes with each keystroke, `search` follows once typing has paused, so the query
  // isn't asked for every letter.
  const search = useDebounce({ value: typed, delay: TYPING_PAUSE, notDelayIf: '' })
  const { trainings, loading, hasFailed, retry } = useMyTrainingDatatable({ accessId, search })
  // sortTrainings orders the very array it gets, so it is handed a copy: the original is memoised
  // by the hook and must keep its order.
  const sorted = useMemo(() => sortTrainings([...trainings], accessId), [trainings, accessId])
  // Looks at `typed`, not at `search`, so the card goes with the first letter instead of after the
  // pause. It stands outside the memo because it compares with the clock: a mere redraw drops a
  // session that has begun meanwhile.
  const next = typed ? undefined : getNextSessionByTrainings(sorted)

  // The screen stays while sessions begin, and while others plan new ones.
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  useOnReturn(() => {
    // The retry alone may bring back the same records and change nothing here; the redraw makes
    // sure that `next` is worked out again.
    redraw()
    void retry()
  })

  useEffect(() => {
    log(logEvents.trainings.goToTrainings)
  }, [])

  // When `hasFailed` is set, the retry takes the place of both blocks. The title of the second
  // block doubles as the notice for an empty list.
  return (
    <ScreenProvider title={t('screens.trainings_list.title')} searchEnabled onSearchChange={setTyped}>
      <Screen loading={loading} skeleton={<TrainingsListSkeleton />}>
        {hasFailed ? (
          <LoadFailure onRetry={retry} />
        ) : (
          <View style={styles.blocks}>
            {next && (
              <Block title={t('screens.trainings_list.next_session_title')}>
                <NextSessionCard session={next.firstSession} trainingName={next.trainingName} />
              </Block>
            )}
            <Block
              title={t(
                sorted.length
                  ? 'screens.trainings_list.all_courses_title'
                  : 'screens.trainings_list.no_trainings_found',
              )}
            >
              <ListCard
                items={sorted}
                contentStyle={borderedCard.outline}
                renderItem={({ item: training }) => (
                  <TrainingCard
                    training={training}
                    accessId={accessId}
                    onPress={() => navigation.navigate(ROUTES.trainingDetail, { id: training.id })}
                  />
                )}
              />
            </Block>
          </View>
        )}
      </Screen>
    </ScreenProvider>
  )
}

const Block = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.block}>
    <Heading>{title}</Heading>
    {children}
  </View>
)

const styles = StyleSheet.create({
  blocks: { gap: dimensions.s24, paddingTop: dimensions.s8 },
  block: { gap: dimensions.s12 },
})
