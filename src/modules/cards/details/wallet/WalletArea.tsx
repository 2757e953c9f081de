/*
 * Asks the wallet about the card and turns the answer into a button, a line of text or nothing.
 * The question is put when the card's id changes or an addition has succeeded, and its answer lies
 * in state, from which the rest is derived at each render. AddToWalletButton reports back to
 * handleComplete, which stays silent when the person gave up, shows the error when it failed, and
 * otherwise starts the question again.
 */
import { useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { env } from '@/core/config'
import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { hasFeature } from '@/data/rights'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { cardWallet, type WalletAnswer, type WalletResult } from '@/platform/cardWallet'

import type { CompanyCard } from '../../records/cards'
import { AddToWalletButton } from './AddToWalletButton'
import { canUseWalletIntegration, cardCanBeAddedToWallet, getWalletType } from './walletRules'

/** From here a card comes into the phone's wallet; afterwards it says that it is there. */
export function WalletArea({ card }: { card: CompanyCard }) {
  const { t } = useTranslation()
  const showToast = useToast()
  const wallet = getWalletType()
  const testEnv = env().debug
  const { last4, primaryAccountIdentifier } = card
  const [answer, setAnswer] = useState<WalletAnswer>()
  const [timesAdded, setTimesAdded] = useState(0)

  useAsyncData(
    async isLatest => {
      if (!canUseWalletIntegration() || !cardCanBeAddedToWallet(wallet, card)) return
      const question = { primaryAccountIdentifier, testEnv, supportsTapToPay: false }
      // Without the last digits there is nothing to ask with. A question that fails ends as
      // undefined too, so both cases show neither button nor text.
      const found = last4
        ? await cardWallet.canAddCard({ ...question, cardLastFour: last4 }).catch(() => undefined)
        : undefined
      // A slow answer must not overwrite that of a later question, for instance after a change of
      // card.
      if (isLatest()) setAnswer(found)
    },
    [card.id, timesAdded],
  )

  const handleComplete = ({ error }: WalletResult) => {
    if (error?.code === 'Canceled') return
    if (error) return showToast(JSON.stringify(error), 'error')
    // Takes the button away at once. Otherwise it would stay, with the key it has already used,
    // until the new answer is in.
    setAnswer(undefined)
    setTimesAdded(timesAdded + 1) // asks the wallet again
    log(logEvents.expenses.addCardToDigitalWallet, { context: 'personal', card_id: card.id, wallet })
    showToast(t('screens.expenses_wallet.details.add_to_wallet.success'), 'success')
  }

  const { status, token } = answer?.details ?? {}
  // The token's status counts only for a card that the wallet already has. With canAddCard false,
  // TOKEN_STATE_NEEDS_IDENTITY_VERIFICATION still brings the button, so that the person can
  // finish; TOKEN_STATE_ACTIVE brings the text, and TOKEN_STATE_SUSPENDED neither.
  const tokenStatus = status === 'CARD_ALREADY_EXISTS' ? token?.status : undefined
  const canAdd = answer?.canAddCard === true || tokenStatus === 'TOKEN_STATE_NEEDS_IDENTITY_VERIFICATION'
  return (
    <>
      {canAdd && (
        <AddToWalletButton
          card={card}
          details={answer?.details}
          testEnv={testEnv}
          primaryAccountIdentifier={primaryAccountIdentifier}
          onComplete={handleComplete}
        />
      )}
      {tokenStatus === 'TOKEN_STATE_ACTIVE' && (
        <TextComponent color="grey600" textAlign="center">
          {t('screens.expenses_wallet.details.add_to_wallet.added_to_google_pay')}
        </TextComponent>
      )}
      {hasFeature('dev_wallet_integration_logs') && (
        <TextComponent fontSize="12">
          {`primaryAccountIdentifier: ${primaryAccountIdentifier ?? 'not set'}\ncanAddToWalletResult: ${JSON.stringify(answer)}`}
        </TextComponent>
      )}
    </>
  )
}
