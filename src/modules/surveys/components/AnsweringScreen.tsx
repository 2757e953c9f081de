import { usePreventRemove } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'

import { useTranslation } from '@/core/i18n'
import { useStackNavigation } from '@/core/navigation'
import { areAnswersComplete } from '@/data/stores/surveys'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { showAlert } from '@/platform/alert'

import { answerSheets } from '../records/answerSheets'
import { formTexts } from './formTexts'
import { isEveryNumberReadable } from './questionInputs'
import { type Submission, useSubmission } from './useSubmission'

/** One of the things that a form is loaded from. */
interface Load {
  loading: boolean
  retry: () => void
}

interface AnsweringScreenProps extends Submission {
  loads: readonly Load[]
  /** Whether all is answered that is asked beside the questions. */
  isRestComplete?: boolean
  /** Nothing until all is there that it needs. */
  children: ReactNode
}

/** The frame of every form that somebody answers once: it loads, sends, and asks before it lets anybody leave. */
export const AnsweringScreen = observer(function AnsweringScreen({
  loads,
  isRestComplete = true,
  children,
  ...submission
}: AnsweringScreenProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const submit = useSubmission(submission)
  const { sheet, kind, questionGroup } = submission
  const texts = formTexts[kind]
  const isReady = !!children
  const questions = questionGroup?.questions ?? []

  usePreventRemove(sheet.state === 'open', ({ data: { action } }) => {
    // A followed link asks nothing: what was written waits for whoever comes back.
    if (action.type === 'NAVIGATE') return navigation.dispatch(action)
    const leave = () => {
      if (isReady) answerSheets().drop(sheet) // else it may hold what was written before a link was followed
      navigation.dispatch(action)
    }
    showAlert(t(texts.leaveTitle), t(texts.leaveMessage), [
      { text: t('common.no'), style: 'cancel' },
      { text: t('common.yes'), onPress: leave },
    ])
  })

  const isLoading = !isReady && loads.some(({ loading }) => loading)
  return (
    <GestureHandlerRootView style={styles.screen}>
      <ScreenProvider
        title={t(texts.title)}
        showCTA={isReady}
        ctaTitle={t(texts.submit)}
        ctaEnabled={
          isRestComplete &&
          areAnswersComplete(questions, sheet.answers) &&
          isEveryNumberReadable(questions, sheet.answers)
        }
        onPressCTA={() => void submit()}
      >
        <Screen loading={isLoading || sheet.state !== 'open'}>
          {isReady ? (
            <View style={styles.content}>{children}</View>
          ) : (
            <LoadFailure onRetry={() => loads.forEach(({ retry }) => retry())} />
          )}
        </Screen>
      </ScreenProvider>
    </GestureHandlerRootView>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1 }, content: { gap: dimensions.s24 } })
