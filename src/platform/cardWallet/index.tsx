/*
 * Adapts Stripe's wallet components and functions to the app's CardWallet contract. The provider
 * goes around the button, while the question whether a card can be added is asked separately and
 * its answer supplies the token.
 */
import { AddToWalletButton, canAddCardToWallet, StripeProvider } from '@stripe/stripe-react-native'
import { Image, View } from 'react-native'

import type { CardWallet, WalletAnswer } from './types'

export type { WalletAnswer, WalletDetails, WalletResult } from './types'

/** The library's own types name the states of a token one by one, and hand on what the system says. */
type LibraryToken = Parameters<typeof AddToWalletButton>[0]['token']

export const cardWallet = {
  Provider: ({ publishableKey, children }) => (
    <StripeProvider publishableKey={publishableKey}>
      <>{children}</>
    </StripeProvider>
  ),
  async canAddCard(question): Promise<WalletAnswer> {
    const { canAddCard, details, error } = await canAddCardToWallet(question)
    // The library hands back an error as part of its result; thrown, it can't be mistaken for a
    // plain "cannot add".
    if (error) throw new Error(error.message)
    return { canAddCard, details }
  },
  // The rest in `button`, testEnv and cardDetails, goes to the library unchanged; the label sits
  // on the surrounding View.
  Button: ({ image, label, width, height, token, ephemeralKey, onComplete, ...button }) => (
    <View accessible accessibilityRole="button" accessibilityLabel={label}>
      <AddToWalletButton
        {...button}
        androidAssetSource={image}
        iOSButtonStyle="onLightBackground"
        style={{ width, height }}
        token={token as LibraryToken}
        ephemeralKey={ephemeralKey}
        onComplete={onComplete}
      />
    </View>
  ),
  findImage: image => Image.resolveAssetSource(image),
} satisfies CardWallet
