/*
 * Draws the wallet's button for one card as soon as a key to that card has been fetched. Until
 * createCardKey answers, and when it brings no key, the component draws nothing at all, not even
 * the debug text. The picture, the token and the card's names then go to cardWallet.Button
 * together with the key, and the outcome goes straight to the parent's onComplete. In the debug
 * text the key's secret is set to undefined, which JSON.stringify leaves out.
 */
import { StyleSheet, View } from 'react-native'

import { useAsyncData } from '@/core/hooks'
import { i18n } from '@/core/i18n'
import { hasFeature } from '@/data/rights'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { cardWallet, type WalletDetails, type WalletResult } from '@/platform/cardWallet'

import type { CompanyCard } from '../../records/cards'
import { createCardKey } from '../../records/createCardKey'
import { resolveGoogleButtonImage } from './resolveGoogleButtonImage'

interface AddToWalletButtonProps {
  card: CompanyCard
  details: WalletDetails | undefined
  testEnv: boolean
  primaryAccountIdentifier: string | null
  onComplete: (result: WalletResult) => void
}

/**
 * The width is reckoned from it and the picture's proportions: a picture of 300 by 100 comes out
 * 64 * 300 / 100 = 192 wide.
 */
const HEIGHT = 64

/** The wallet's own button. Each time that it shows, it gets a new key to the card, which nobody else keeps. */
export function AddToWalletButton({
  card,
  details,
  testEnv,
  primaryAccountIdentifier,
  onComplete,
}: AddToWalletButtonProps) {
  const { data: key } = useAsyncData(() => createCardKey(card.id), [card.id])
  if (!key) return null

  const image = resolveGoogleButtonImage(i18n.language)
  // Empty for a card without a number. It also serves as the description when the alias is missing
  // or empty.
  const lastFour = card.last4 ?? ''
  return (
    <View style={styles.button}>
      {hasFeature('dev_wallet_integration_logs') && (
        <TextComponent fontSize="12">
          {[
            'Button debug',
            `details: ${JSON.stringify(details)}`,
            `primaryAccountIdentifier: ${primaryAccountIdentifier}`,
            `ephemeralKey: ${JSON.stringify({ ...key, secret: undefined })}`,
          ].join('\n')}
        </TextComponent>
      )}
      <cardWallet.Button
        image={image}
        label="Google Pay"
        width={(HEIGHT * image.width) / image.height}
        height={HEIGHT}
        token={details?.token}
        testEnv={testEnv}
        cardDetails={{
          primaryAccountIdentifier,
          name: card.fullName ?? '',
          lastFour,
          description: card.alias || lastFour,
        }}
        ephemeralKey={key}
        onComplete={onComplete}
      />
    </View>
  )
}

const styles = StyleSheet.create({ button: { alignItems: 'center', margin: dimensions.s12 } })
