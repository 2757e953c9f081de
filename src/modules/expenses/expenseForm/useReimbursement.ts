import { DateTime } from 'luxon'
import { useEffect, useState } from 'react'

import { useReturnToApp } from '@/core/hooks'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { isReimbursableFieldEnabled, type Identifier } from '../records/form/customization'
import { findMissingExchange, type WorkingCopy } from '../records/workingCopy'
import { useExchangeRate } from './data/useExchangeRate'

/**
 * Asks for the rate that the working copy needs to know what the company pays back, and writes who has paid. For
 * observers.
 */
export function useReimbursement(copy: WorkingCopy) {
  const { expensable, facts } = copy
  /** The exchange that nobody could tell a rate for. */
  const [failed, setFailed] = useState<string>()
  const missing = findMissingExchange(copy)
  const exchange = missing?.exchange

  const isEnabled = (identifier: Identifier, payment = expensable.get('payment')) =>
    isReimbursableFieldEnabled(facts.customizationFields, payment, identifier)

  const question = useExchangeRate({
    onCompleted: ({ rate }) => {
      if (exchange) copy.takeQuote({ exchange, rate })
    },
    onError: () => setFailed(exchange),
  })
  const ask = () => {
    question.cancel()
    setFailed(undefined)
    if (!missing) return
    const { currency, target, date } = missing
    question.fetch({ baseCurrency: currency, targetCurrency: target, date: DateTime.fromISO(date).toISO() })
  }
  const askAnew = useEffectEvent(ask)
  useEffect(() => askAnew(), [exchange])
  const isRateUnavailable = exchange !== undefined && failed === exchange
  useReturnToApp(ask, isRateUnavailable)

  return {
    isRateLoading: question.loading,
    isRateUnavailable,
    isReimbursableFieldEnabled: isEnabled,
    onAmountChange: (amount: number | null) => copy.edit({ amount }),
    onReimbursableAmountChange: (reimbursable_amount: number | null) => copy.edit({ reimbursable_amount }),

    /** Another payment has methods of its own, and only one of them is paid back. */
    onPaymentChange: (payment: string) => {
      const { payment: storedPayment, reimbursable_currency: stored } = expensable.committedAttributes
      const own = facts.legalEntityCurrency ?? expensable.get('currency') ?? null
      const isPaidBack =
        isEnabled('reimbursable_currency', payment) && copy.canEditExpensableField('reimbursable_currency')
      const target = (payment === storedPayment && stored) || own
      copy.edit({ payment, payment_method: null, reimbursable_currency: isPaidBack ? target : null })
    },
  }
}
