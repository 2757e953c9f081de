import { usePreventRemove } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'

import { useTranslation } from '@/core/i18n'
import { useLeaveScreen, useStackNavigation } from '@/core/navigation'
import { areAnswersComplete } from '@/data/stores/surveys'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { showAlert } from '@/platform/alert'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { answerSheets } from '../records/answerSheets'
import { formTexts } from './formTexts'
import { type Submission, useSubmission } from './useSubmission'

/** One of the things that a form is loaded from. */
interface Load {
  loading: boolean
  error?: string
  refresh: () => void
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
  const showToast = useToast()
  const leaveScreen = useLeaveScreen()
  const submit = useSubmission(submission)
  const { sheet, kind, questionGroup } = submission
  const texts = formTexts[kind]
  const isReady = !!children

  usePreventRemove(sheet.state === 'open', ({ data: { action } }) => {
    const leave = () => {
      if (isReady) answerSheets().drop(sheet) // else it may hold what was written before the line was lost
      navigation.dispatch(action)
    }
    showAlert(t(texts.leaveTitle), t(texts.leaveMessage), [
      { text: t('common.no'), style: 'cancel' },
      { text: t('common.yes'), onPress: leave },
    ])
  })

  const isLoading = loads.some(({ loading }) => loading)
  const error = isLoading ? undefined : loads.find(load => load.error)?.error
  const giveUp = useEffectEvent((message: string) => {
    showToast(message, 'error')
    leaveScreen()
  })
  useEffect(() => {
    if (error) giveUp(error)
  }, [error])

  const retry = () => {
    for (const load of loads) if (load.error || !isReady) load.refresh()
  }
  return (
    <GestureHandlerRootView style={styles.screen}>
      <ScreenProvider
        title={t(texts.title)}
        showCTA={isReady}
        ctaTitle={t(texts.submit)}
        ctaEnabled={isRestComplete && areAnswersComplete(questionGroup?.questions ?? [], sheet.answers)}
        onPressCTA={() => void submit()}
      >
        <Screen loading={isLoading || sheet.state !== 'open'}>
          {isReady ? <View style={styles.content}>{children}</View> : <LoadFailure onRetry={retry} />}
        </Screen>
      </ScreenProvider>
    </GestureHandlerRootView>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1 }, content: { gap: dimensions.s24 } })
