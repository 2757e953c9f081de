/*
 * Chooses the buttons below a card by its type. A physical card leads on to the PIN screen; a
 * virtual one has its details shown and hidden in place, and can have its number copied while they
 * are shown. Whether they are shown, and whether the issuer's page has loaded, is kept by the
 * parent: this component reads both flags and reports changes through its callbacks.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { StripeElementWebView } from '../components/elements/StripeElementWebView'
import type { CompanyCard } from '../records/cards'
import { ActionButton } from './ActionButton'

interface CardActionsProps {
  card: CompanyCard
  isRevealed: boolean
  /**
   * Decides between a spinner and the copy icon. The parent sets it back when the details are
   * hidden.
   */
  isElementLoaded: boolean
  onReveal: (isRevealed: boolean) => void
  onElementLoad: () => void
}

/** What the issuer shows of a card: number and CVC of one that exists only here, the PIN of one in the hand. */
export function CardActions({
  card,
  isRevealed,
  isElementLoaded,
  onReveal,
  onElementLoad,
}: CardActionsProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  const navigation = useStackNavigation()

  if (card.type === 'physical') {
    const showPin = () => {
      log(logEvents.expenses.goToSeeCardPIN, { context: 'personal' })
      // The id travels as a string, the form in which the card screens read it from their route.
      navigation.navigate(ROUTES.cardPin, { cardId: String(card.id) })
    }
    return (
      <View style={styles.row}>
        <ActionButton
          icon="card-pin"
          label={t('screens.expenses_wallet.details.show_pin')}
          onPress={showPin}
        />
      </View>
    )
  }
  // Other types, such as "single_use", get no buttons at all.
  if (card.type !== 'virtual') return null

  const showDetails = () => {
    log(logEvents.expenses.goToSeeCardNumbers, { context: 'personal' })
    // Only asks the parent; the copy button appears once isRevealed comes back as true.
    onReveal(true)
  }
  if (!isRevealed) {
    return (
      <View style={styles.row}>
        <ActionButton
          icon="eye"
          label={t('screens.expenses_wallet.details.show_details')}
          onPress={showDetails}
        />
      </View>
    )
  }
  // The copy button gets no onPress, because the press has to reach the issuer's page lying over
  // the circle: the number is copied there and our code only hears that it was. The page is
  // mounted only while the details are shown, so hiding them also ends it.
  const copyLabel = t('screens.expenses_wallet.details.copy_number')
  return (
    <View style={styles.row}>
      <ActionButton
        icon="eye-invisible"
        label={t('screens.expenses_wallet.details.hide_details')}
        onPress={() => onReveal(false)}
      />
      <ActionButton icon={isElementLoaded ? 'copy' : undefined} label={copyLabel}>
        {!isElementLoaded && (
          <ActivityIndicator
            accessibilityRole="progressbar"
            accessibilityLabel={t('common.loading')}
            size="small"
            color={colors.radical1000}
            style={StyleSheet.absoluteFill}
          />
        )}
        <StripeElementWebView
          card={card}
          elementType="issuingCardCopyButton"
          title={copyLabel}
          width="100%"
          height="100%"
          onElementLoad={onElementLoad}
          onCopyCardNumber={() => showToast(t('screens.expenses_wallet.details.number_copied'), 'success')}
        />
      </ActionButton>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: dimensions.s24 },
})
