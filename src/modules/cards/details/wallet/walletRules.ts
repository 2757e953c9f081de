import type { CompanyCard } from '../../records/cards'

/** "apple" serves builds for Apple's devices. */
export type WalletType = 'google' | 'apple'

export const getWalletType = (): WalletType => 'google'

export const canUseWalletIntegration = () => true

/** Whether the company lets the card into the wallet. */
export const cardCanBeAddedToWallet = (
  wallet: WalletType,
  { googlePayEnabled, applePayEnabled }: Pick<CompanyCard, 'googlePayEnabled' | 'applePayEnabled'>,
) => (wallet === 'google' ? googlePayEnabled : applePayEnabled) === true
