import { DateTime } from 'luxon'
import { useEffect, useRef, useState } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

import { isReimbursableFieldEnabled, type Identifier } from '../records/form/customization'
import type { WorkingCopy } from '../records/workingCopy'
import { useExchangeRate } from './data/useExchangeRate'

const toDay = (date: string | null | undefined) => date?.slice(0, 10)

/** Nothing as long as nobody knows the rate: one to one would pay out another amount than was spent. */
const convert = (amount: number | null | undefined, rate: number | null) =>
  typeof amount === 'number' && rate !== null ? Math.round(amount * rate) : null

/**
 * Works out what the company pays back, while somebody changes what they have spent. For observers. It is used where it
 * stays while the form comes and goes: drawing the form anew must not undo an amount that was corrected by hand.
 */
export function useReimbursement(copy: WorkingCopy) {
  const { expensable, facts } = copy
  const [isRateUnavailable, setIsRateUnavailable] = useState(false)

  const isEnabled = (identifier: Identifier, payment = expensable.get('payment')) =>
    isReimbursableFieldEnabled(facts.customizationFields, payment, identifier)
  const isWorkedOut = (identifier: Identifier, payment?: string) =>
    isEnabled(identifier, payment) && copy.canEditExpensableField(identifier)

  const currency = expensable.get('currency')
  const target = expensable.get('reimbursable_currency')
  const date = expensable.get('effective_on')
  const isPaidInKind = !target || target === currency
  const hasRate = isWorkedOut('exchange_rate')
  const hasAmount = isWorkedOut('reimbursable_amount')

  const isExchangeChanged = () =>
    expensable.hasChanges('currency') ||
    expensable.hasChanges('reimbursable_currency') ||
    toDay(date) !== toDay(expensable.committedAttributes.effective_on)

  /** What the platform has stored stays as it is until something that it was worked out from changes. */
  const isOutdated = () =>
    isExchangeChanged() ||
    expensable.hasChanges('amount') ||
    typeof expensable.committedAttributes.reimbursable_amount !== 'number'

  const applyRate = (rate: number | null) => {
    if (hasRate) expensable.set({ exchange_rate: rate })
    if (hasAmount && isOutdated())
      expensable.set({ reimbursable_amount: convert(expensable.get('amount'), rate) })
  }

  const exchange = useExchangeRate({
    onCompleted: ({ rate }) => {
      setIsRateUnavailable(false)
      applyRate(rate)
    },
    onError: () => {
      setIsRateUnavailable(true)
      applyRate(null)
    },
  })

  const followExchange = useEffectEvent((isFirstTime: boolean) => {
    // What stands there belongs together already, or was written by hand because there is no rate.
    const isCorrected =
      expensable.hasChanges('reimbursable_amount') && expensable.get('reimbursable_amount') !== null
    if (isFirstTime && (expensable.get('exchange_rate') || isCorrected)) return
    exchange.cancel()
    setIsRateUnavailable(false)
    if (!hasRate && !hasAmount) return

    const { exchange_rate: storedRate } = expensable.committedAttributes
    if (isPaidInKind) return applyRate(1)
    if (!isExchangeChanged() && storedRate) return applyRate(storedRate)
    applyRate(null)
    if (hasRate && date)
      exchange.fetch({ baseCurrency: currency, targetCurrency: target, date: DateTime.fromISO(date).toISO() })
  })
  const question = [currency, target, toDay(date), hasRate, hasAmount].join()
  const lastQuestion = useRef<string>(undefined)
  useEffect(() => {
    const isFirstTime = lastQuestion.current === undefined
    lastQuestion.current = question
    followExchange(isFirstTime)
  }, [question])

  return {
    isRateLoading: exchange.loading,
    isRateUnavailable,
    isReimbursableFieldEnabled: isEnabled,

    onAmountChange: (amount: number | null) => {
      copy.edit({ amount })
      if (!hasAmount || exchange.loading) return // the answer will count with the new amount
      const rate = expensable.get('exchange_rate') ?? (isPaidInKind ? 1 : null)
      expensable.set({ reimbursable_amount: convert(amount, rate) })
    },

    onReimbursableAmountChange: (reimbursable_amount: number | null) => {
      copy.edit({ reimbursable_amount })
      setIsRateUnavailable(false)
    },

    /** Another payment has methods of its own, and only one of them is paid back. */
    onPaymentChange: (payment: string) => {
      const own = facts.legalEntityCurrency ?? currency ?? null
      const reimbursable_currency = isWorkedOut('reimbursable_currency', payment) ? own : null
      const isInKind = !reimbursable_currency || reimbursable_currency === currency
      const amount = expensable.get('amount') ?? null
      copy.edit({ payment, payment_method: null, reimbursable_currency })
      expensable.set({
        reimbursable_amount: isWorkedOut('reimbursable_amount', payment) && isInKind ? amount : null,
      })
    },
  }
}
