/*
 * Plays the phone's wallet from the browser device's settings. A press on the button either
 * reports the configured error or records the card in the device, which is where canAddCard looks
 * for it by its last four digits.
 */
import { Image, TouchableOpacity } from 'react-native'

import { changeDevice, getDevice } from '../device/browserDevice'
import type { CardWallet } from './types'

export type { WalletAnswer, WalletDetails, WalletResult } from './types'

export const cardWallet = {
  Provider: ({ children }) => children,
  async canAddCard({ cardLastFour }) {
    const { isSupported, cards } = getDevice().wallet
    const status = cards[cardLastFour]
    // Comes before the look at the card, so an unsupported device answers the same whether or not
    // the card is stored.
    if (!isSupported) return { canAddCard: false, details: { status: 'UNSUPPORTED_DEVICE' } }
    if (!status) return { canAddCard: true }
    return {
      canAddCard: false,
      details: { status: 'CARD_ALREADY_EXISTS', token: { id: cardLastFour, status } },
    }
  },
  Button({ image, label, width, height, cardDetails, onComplete }) {
    const handlePress = () => {
      // Read at the press and not at rendering, so that a setting changed meanwhile counts.
      const { wallet } = getDevice()
      if (wallet.result !== 'success') {
        return onComplete({ error: { code: wallet.result, message: 'The card was not added' } })
      }
      // Copied with the new entry: for '1234', cards['1234'] becomes active and the others stay.
      const cards = { ...wallet.cards, [cardDetails.lastFour]: 'TOKEN_STATE_ACTIVE' }
      changeDevice({ wallet: { ...wallet, cards } })
      return onComplete({ error: null })
    }
    return (
      <TouchableOpacity accessibilityRole="button" accessibilityLabel={label} onPress={handlePress}>
        <Image source={image} style={{ width, height }} />
      </TouchableOpacity>
    )
  },
  findImage: image => Object(image), // pages are told of a picture's address and size at once
} satisfies CardWallet
