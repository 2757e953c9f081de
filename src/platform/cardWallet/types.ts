import type { ComponentType, PropsWithChildren } from 'react'

/** A card as it lies in the wallet already. */
export interface WalletToken {
  id: string
  status: string
}

export interface WalletDetails {
  status?: string
  token?: WalletToken
}

/** Whether a card can be added, and what the wallet has of it. */
export interface WalletAnswer {
  canAddCard?: boolean
  details?: WalletDetails
}

export interface WalletQuestion {
  primaryAccountIdentifier: string | null
  cardLastFour: string
  testEnv: boolean
  supportsTapToPay: boolean
}

export interface WalletResult {
  /** Its code is "Canceled" when the person thought better of it. */
  error?: { code: string; message: string } | null
}

export interface WalletButtonProps {
  /** The picture of the whole button, drawn into the given size. */
  image: { uri: string; width: number; height: number }
  /** What a screen reader calls it. */
  label: string
  width: number
  height: number
  /** Has the wallet go on with a card that still has to be confirmed. */
  token: WalletToken | undefined
  testEnv: boolean
  cardDetails: {
    primaryAccountIdentifier: string | null
    name: string
    lastFour: string
    description: string
  }
  /** The issuer's key to the card. */
  ephemeralKey: object
  onComplete: (result: WalletResult) => void
}

/** The phone's wallet, as the cards' issuer reaches it. */
export interface CardWallet {
  /** Introduces the app to the issuer; stands around whatever uses the wallet. */
  Provider: ComponentType<PropsWithChildren<{ publishableKey: string }>>
  canAddCard(question: WalletQuestion): Promise<WalletAnswer>
  /** Leads through the wallet's own screens when it is pressed, and tells once what came of it. */
  Button: ComponentType<WalletButtonProps>
  /** Where a picture that came with the app lies, and how large it is. */
  findImage(image: number): WalletButtonProps['image']
}
