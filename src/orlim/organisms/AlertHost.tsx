/*
 * Draws the alerts that wait in two queues, one of them in a layer over notices. A queue is read
 * as an external store, and its current alert becomes a dialog. A press hands the button back to
 * the queue; the dialog keeps no state of its own and goes or changes when the queue's current
 * alert does.
 */
import { observer } from 'mobx-react-lite'
import { useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'

import { useFollowedLink } from '@/core/navigation'
import { noticeStore } from '@/core/network'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { ButtonRow } from '@/orlim/molecules/ButtonRow'
import { ModalLayer } from '@/orlim/molecules/ModalLayer'
import {
  type AlertButton,
  type AlertQueue,
  cancelQuestions,
  type PendingAlert,
  pendingAlerts,
  pendingAlertsAtOnce,
} from '@/platform/alert'

/**
 * Looks of the buttons by their style. One without a style counts as `default` and is drawn
 * `solid`.
 */
const variants = { default: 'solid', cancel: 'ghost', destructive: 'negative' } as const

/** An alert wants an answer: neither the back button nor a press beside it makes it go. */
const stay = () => {}

interface AlertDialogProps {
  /**
   * The texts of its buttons serve as keys, so they have to differ within one alert.
   */
  alert: PendingAlert
  onAnswer: (button: AlertButton) => void
  isOverNotice: boolean
}

function AlertDialog({ alert: { title, message, buttons }, onAnswer, isOverNotice }: AlertDialogProps) {
  return (
    <ModalLayer
      transparent
      statusBarTranslucent
      animationType="fade"
      close={stay}
      isOverNotice={isOverNotice}
    >
      <View style={styles.backdrop}>
        <View role="alertdialog" aria-label={title} style={styles.box}>
          <TextComponent accessibilityRole="header" fontSize="18" fontWeight="semibold">
            {title}
          </TextComponent>
          {message && (
            <TextComponent fontSize="16" color="grey800" style={styles.message}>
              {message}
            </TextComponent>
          )}
          <View style={styles.buttons}>
            <ButtonRow>
              {buttons.map(button => (
                <Button
                  key={button.text}
                  title={button.text}
                  variant={variants[button.style ?? 'default']}
                  onPress={() => onAnswer(button)}
                />
              ))}
            </ButtonRow>
          </View>
        </View>
      </View>
    </ModalLayer>
  )
}

function Alerts({ queue, isOverNotice = false }: { queue: AlertQueue; isOverNotice?: boolean }) {
  // Taken off the queue and called on their own, so these functions have to work without `this`.
  const { subscribe, getCurrent, answer } = queue
  // React compares what `getCurrent` returns by identity: it has to be the same object until the
  // alert changes, or the component would be drawn again without end.
  const alert = useSyncExternalStore(subscribe, getCurrent, getCurrent)
  return alert ? <AlertDialog alert={alert} onAnswer={answer} isOverNotice={isOverNotice} /> : null
}

/**
 * Draws the alerts of `showAlert`, one after another, where the system draws none. A question goes when a link leads away
 * from what it is about.
 */
export const AlertHost = observer(function AlertHost() {
  // Besides this, the component reads the current notice while it draws. As an observer it is
  // drawn again when the notice changes, and the new key then mounts the second queue's dialog
  // afresh, which brings it above that notice. The alert itself survives, since it lives in the
  // queue.
  useFollowedLink(cancelQuestions)
  return (
    <>
      <Alerts queue={pendingAlerts} />
      {/* Drawn anew over a notice that comes after the question, and would cover it. */}
      <Alerts key={noticeStore().notice} queue={pendingAlertsAtOnce} isOverNotice />
    </>
  )
})

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: dimensions.s24,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  box: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 400,
    padding: dimensions.s24,
    borderRadius: borderRadius.abs020,
    backgroundColor: colors.white,
  },
  message: { marginTop: dimensions.s8 },
  buttons: { marginTop: dimensions.s24 },
})
