/*
 * The screen of one card: it reads the id from the route, fetches the card and puts its picture,
 * actions, budget and wallet area below each other. Two flags live here because Card and
 * CardActions share them: whether the details are revealed, and whether the issuer's element has
 * loaded. Both children report back, and a failure of the number hides the details again. Without
 * a card, MissingCard takes the place of it all.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { Card } from '../components/Card'
import { MissingCard } from '../components/MissingCard'
import { useCard } from '../records/cards'
import { CardActions } from './CardActions'
import { CardBudget } from './CardBudget'
import { WalletArea } from './wallet/WalletArea'

/** A link may lead from one card to another. Each begins hidden: nobody has asked for the next one's number. */
export default function CardDetails() {
  const { cardId } = useScreenParams(ROUTES.cardDetailsScreen)
  // The key makes React build the content anew for another id, which sets both flags back to
  // false. Without it, a card revealed before would leave the next one revealed too.
  return <CardContent key={cardId} cardId={cardId} />
}

/** One card: what stands on it, and what is left of its budget. */
function CardContent({ cardId }: { cardId: string }) {
  const { t } = useTranslation()
  const showToast = useToast()
  const { card, loading, hasFailed, retry } = useCard(cardId)

  const [isRevealed, setIsRevealed] = useState(false)
  const [isElementLoaded, setIsElementLoaded] = useState(false)

  // Hiding unmounts the copy button's page. Were the loaded flag left true, the next reveal would
  // show the copy icon at once, while the new page is still loading.
  const handleReveal = (isWanted: boolean) => {
    if (!isWanted) setIsElementLoaded(false) // the next time, everything loads anew
    setIsRevealed(isWanted)
  }

  // Goes back to the hidden state, so the user can press the button again for another try.
  const handleFail = () => {
    showToast(t('common.error'), 'error')
    handleReveal(false)
  }

  // Runs once per mount, which the key above makes once per card. `void` drops what log returns,
  // since React would take a returned value for a cleanup function.
  useEffect(() => void log(logEvents.expenses.goToCardDetails, { context: 'personal' }), [])

  return (
    <ScreenProvider title={t('screens.expenses_wallet.details.title')}>
      <Screen loading={loading}>
        {card ? (
          <View style={styles.content}>
            <Card
              card={card}
              numberVisible={isRevealed}
              cvcVisible={isRevealed}
              isCardNumberLoaded={isElementLoaded}
              setIsCardNumberLoaded={setIsElementLoaded}
              onCardNumberFail={handleFail}
            />
            <CardActions
              card={card}
              isRevealed={isRevealed}
              isElementLoaded={isElementLoaded}
              onReveal={handleReveal}
              onElementLoad={() => setIsElementLoaded(true)}
            />
            <CardBudget card={card} />
            <WalletArea card={card} />
          </View>
        ) : (
          <MissingCard hasFailed={hasFailed} onRetry={retry} />
        )}
      </Screen>
    </ScreenProvider>
  )
}

const styles = StyleSheet.create({ content: { gap: dimensions.s24 } })
