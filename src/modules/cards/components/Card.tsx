/*
 * Draws a company card with its alias, number, holder, expiry and CVC. The card's type picks the
 * colours and the label, and also whether number and CVC can be revealed at all. When they are,
 * web views from the issuer draw them, and this component never holds the digits beyond the last
 * four. The caller owns the loading state: the number's element reports through a callback, and
 * the caller passes the flag back in, which clears the skeletons.
 */
import type { PropsWithChildren } from 'react'
import { StyleSheet, Text, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import type { BankingValueObjectsCardTypeEnum } from '@/data/graphql/generated/enums/BankingValueObjectsCardTypeEnum'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import {
  borderRadius,
  type ColorName,
  colors,
  dimensions,
  fontFamilies,
  shadows,
} from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { QuorvelleLogo } from '@/orlim/illustrations/QuorvelleLogo'
import { VisaLogo } from '@/orlim/illustrations/VisaLogo'

import type { CompanyCard } from '../records/cards'
import { StripeElementWebView } from './elements/StripeElementWebView'
import { HiddenCardNumber } from './HiddenCardNumber'
import { SkeltonAnimation } from './SkeltonAnimation'

export const CARD_HEIGHT = 218
export const LARGEST_CARD = 400

/**
 * Colours are names from the theme, looked up when rendering. Without a `labelKey` the header
 * shows the logo alone.
 */
interface Look {
  background: ColorName
  ink: ColorName
  labelKey?:
    'screens.expenses_wallet.details.type_virtual' | 'screens.expenses_wallet.details.type_single_use'
}

/** The platform may learn of more types: those look like a physical one. */
const looks: Record<BankingValueObjectsCardTypeEnum, Look> & Partial<Record<string, Look>> = {
  physical: { background: 'white', ink: 'grey1000' },
  virtual: {
    background: 'radical1000',
    ink: 'grey000',
    labelKey: 'screens.expenses_wallet.details.type_virtual',
  },
  single_use: {
    background: 'viridian1000',
    ink: 'grey000',
    labelKey: 'screens.expenses_wallet.details.type_single_use',
  },
}

interface CardProps {
  card: CompanyCard
  /** Has the issuer draw the true number and CVC. */
  numberVisible?: boolean
  /**
   * Independent of `numberVisible`: either can be shown without the other. Both are ignored for
   * types that cannot be revealed.
   */
  cvcVisible?: boolean
  /**
   * Governs the skeletons over the number and the CVC alike. As long as the caller leaves it
   * false, both stay covered, even after the elements have loaded.
   */
  isCardNumberLoaded?: boolean
  /**
   * Called with true when the number's element has loaded. The caller has to store it and hand it
   * back as `isCardNumberLoaded`.
   */
  setIsCardNumberLoaded?: (isLoaded: boolean) => void
  /**
   * Concerns the number's element only, not that of the CVC.
   */
  onCardNumberFail?: () => void
}

/** A card as it would look in the hand. */
export function Card({
  card,
  numberVisible = false,
  cvcVisible = false,
  isCardNumberLoaded = false,
  setIsCardNumberLoaded,
  onCardNumberFail,
}: CardProps) {
  const { t } = useTranslation()
  // A missing type turns into the text "null", which has no entry and so gets the physical look,
  // as does any type not listed.
  const { background, ink, labelKey } = looks[String(card.type)] ?? looks.physical
  const color = colors[ink]
  // Decided by the type and not by the look. A physical card with both flags set still shows its
  // last four digits and three dots for the CVC.
  const canReveal = card.type === 'virtual' || card.type === 'single_use' // the others are read off the card itself

  return (
    <View style={[styles.card, { backgroundColor: colors[background] }]}>
      <View style={styles.header}>
        <QuorvelleLogo fillColor={color} width={100} height={20} />
        {labelKey && (
          <TextComponent fontSize="12" fontWeight="semibold" color={ink} uppercase>
            {t(labelKey)}
          </TextComponent>
        )}
      </View>
      <View style={styles.alias}>
        <TextComponent fontSize="16" fontWeight="semibold" color={ink} numberOfLines={1}>
          {card.alias || t('screens.expenses_wallet.details.quorvelle_alias')}
        </TextComponent>
      </View>
      <View style={styles.number}>
        {canReveal && numberVisible ? (
          <View style={styles.revealedNumber}>
            <StripeElementWebView
              card={card}
              elementType="issuingCardNumberDisplay"
              title={t('screens.expenses_wallet.details.title')}
              width={210}
              height={24}
              onElementLoad={() => setIsCardNumberLoaded?.(true)}
              onElementFail={onCardNumberFail}
            />
            {!isCardNumberLoaded && (
              <SkeltonAnimation containerWidth={200} duration={850} containerStyle={styles.numberSkeleton} />
            )}
          </View>
        ) : (
          <HiddenCardNumber last4={card.last4 || '••••'} textColor={color} />
        )}
        <TokenIcon name="contactless" size="s20" color={ink} />
      </View>
      <Text numberOfLines={1} style={[styles.print, styles.holder, { color }]}>
        {card.fullName}
      </Text>
      <View style={styles.footer}>
        <Labelled label={t('screens.expenses_wallet.details.valid_thru')} ink={ink}>
          <Text style={[styles.print, { color }]}>{toExpiry(card)}</Text>
        </Labelled>
        <Labelled label={t('screens.expenses_wallet.details.cvv')} ink={ink}>
          {canReveal && cvcVisible ? (
            <View style={styles.revealedCvc}>
              <StripeElementWebView
                card={card}
                elementType="issuingCardCvcDisplay"
                title={t('screens.expenses_wallet.details.cvv')}
                width={32}
                height={16}
              />
              {!isCardNumberLoaded && (
                <SkeltonAnimation containerWidth={30} duration={1000} containerStyle={styles.cvcSkeleton} />
              )}
            </View>
          ) : (
            <Text style={[styles.print, { color }]}>•••</Text>
          )}
        </Labelled>
        <View style={styles.network}>
          <VisaLogo fillColor={color} />
        </View>
      </View>
    </View>
  )
}

/** "07/27" */
function toExpiry({ expMonth, expYear }: CompanyCard) {
  // Half a date would mislead, so a missing month or year leaves the place empty.
  if (!expMonth || !expYear) return ''
  // Month 7 and year 2027 become 7 and 27, then "07" and "27". The padding also serves years such
  // as 2105, which would otherwise end in a single "5".
  return [expMonth, expYear % 100].map(part => String(part).padStart(2, '0')).join('/')
}

/**
 * A small caption above its value, in the card's ink so that it stays legible on dark and light
 * backgrounds.
 */
const Labelled = ({ label, ink, children }: PropsWithChildren<{ label: string; ink: ColorName }>) => (
  <View>
    <TextComponent fontWeight="medium" color={ink} uppercase style={styles.label}>
      {label}
    </TextComponent>
    {children}
  </View>
)

/**
 * The card has a fixed height, and the automatic top margin of `number` takes up what is left of
 * it: number, holder and footer sit at the bottom, whatever is above. The skeletons are positioned
 * absolutely, so they lie over the web views without taking space. The web view has to be mounted
 * beneath, since it is what reports that the number has loaded. The fixed sizes of
 * `revealedNumber` and `revealedCvc` keep the layout still when a skeleton goes.
 */
const styles = StyleSheet.create({
  card: {
    ...shadows.xs,
    width: '100%',
    maxWidth: LARGEST_CARD, // on a wide screen it would no longer look like one
    height: CARD_HEIGHT,
    alignSelf: 'center',
    padding: dimensions.s16,
    borderRadius: borderRadius.abs10,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  alias: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    marginTop: dimensions.s12,
    paddingHorizontal: dimensions.s8,
    paddingVertical: dimensions.s2,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.darker160,
  },
  number: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: dimensions.s24,
    marginTop: 'auto',
  },
  revealedNumber: { width: 210, height: dimensions.s24 },
  numberSkeleton: { position: 'absolute', borderRadius: 6 },
  revealedCvc: { width: dimensions.s32, height: dimensions.s16 },
  cvcSkeleton: { position: 'absolute', height: dimensions.s16 },
  print: { fontFamily: fontFamilies.ocr, fontSize: 16, lineHeight: 16 },
  holder: { marginTop: dimensions.s12, textTransform: 'uppercase' },
  footer: { flexDirection: 'row', gap: dimensions.s24, marginTop: dimensions.s12 },
  label: { fontSize: 10, lineHeight: 14 },
  network: { marginLeft: 'auto', alignSelf: 'flex-end' },
})
