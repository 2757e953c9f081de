/*
 * Shows a card's PIN in the web view of StripeElementWebView and leaves the screen by itself soon
 * after. CardPin finds the card by the id in the screen's params and shows MissingCard, with a
 * retry, when there is none. Pin then waits for the element to load, and only that starts the
 * countdown, so slow loading takes nothing from the time for reading. The PIN itself never passes
 * through this code, which hears only that the element has loaded or failed.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useReturnToApp } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams } from '@/core/navigation'
import { Loader } from '@/orlim/atoms/Loader'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { useLatestCallback } from '@/platform/useEffectEvent'

import { StripeElementWebView } from '../components/elements/StripeElementWebView'
import { MissingCard } from '../components/MissingCard'
import { type CompanyCard, useCard } from '../records/cards'

/**
 * Where the countdown starts. Zero is shown for a second as well, so the screen closes about seven
 * seconds after loading.
 */
const SECONDS_SHOWN = 6

function Pin({ card }: { card: CompanyCard }) {
  const { t } = useTranslation()
  // The effect below depends on it: a function that changed with each render would start the
  // running second anew.
  const leave = useLatestCallback(useLeaveScreen())
  const [isLoaded, setIsLoaded] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)
  const [seconds, setSeconds] = useState(SECONDS_SHOWN)

  // Each run sets one timer for one second, and the new number of seconds starts the next: 6, 5
  // and so on to 0, then leave. The cleanup stops the timer when the screen goes, so that it can't
  // leave a second time.
  useEffect(() => {
    if (!isLoaded) return
    const timer = setTimeout(() => (seconds < 1 ? leave() : setSeconds(seconds - 1)), 1000)
    return () => clearTimeout(timer)
  }, [isLoaded, seconds, leave])
  useReturnToApp(leave, isLoaded) // a phone's timers stand still behind another app

  // A failure takes the web view out of the tree, so the retry mounts a new one that loads from
  // the beginning.
  if (hasFailed) return <MissingCard hasFailed onRetry={() => setHasFailed(false)} />
  return (
    <View style={styles.content}>
      <TextComponent fontSize="16" fontWeight="medium" textAlign="center">
        {t('screens.expenses_wallet.card_pin.title')}
      </TextComponent>
      {!isLoaded && (
        <View style={styles.loader}>
          <Loader />
        </View>
      )}
      <View style={styles.pin}>
        <StripeElementWebView
          card={card}
          elementType="issuingCardPinDisplay"
          title={t('screens.expenses_wallet.card_pin.header')}
          width={80}
          height="100%"
          onElementLoad={() => setIsLoaded(true)}
          onElementFail={() => setHasFailed(true)}
        />
      </View>
      {isLoaded && (
        <TextComponent color="grey800" textAlign="center" tabular>
          {t('screens.expenses_wallet.card_pin.warning', { seconds })}
        </TextComponent>
      )}
    </View>
  )
}

/** The PIN of a card, for as long as it takes to read it. */
export default function CardPin() {
  const { t } = useTranslation()
  const { cardId } = useScreenParams(ROUTES.cardPin)
  const { card, loading, hasFailed, retry } = useCard(cardId)
  return (
    <ScreenProvider title={t('screens.expenses_wallet.card_pin.header')}>
      <Screen loading={loading}>
        {card ? <Pin card={card} /> : <MissingCard hasFailed={hasFailed} onRetry={retry} />}
      </Screen>
    </ScreenProvider>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: dimensions.s24 },
  loader: { height: dimensions.s96 },
  pin: { height: dimensions.s80, justifyContent: 'center', paddingTop: dimensions.s20 },
})
