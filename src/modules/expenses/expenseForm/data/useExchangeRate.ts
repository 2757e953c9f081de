import { useEffect, useRef, useState } from 'react'

import { mutate } from '@/data/graphql'
import { ConvertMoneyDocument } from '@/data/graphql/generated/operations/ConvertMoney'
import { useLatestCallback } from '@/platform/useEffectEvent'

/** What is converted to learn the rate: the more comes back, the more decimals it has. */
const CENTS = 1_000_000
/** So little comes back for a weak currency that whole cents would be missing of what is paid back. */
const TOO_FEW_CENTS = 100_000
const CENTS_OF_WEAK = 1_000_000_000
/** Somebody who looks through a list of currencies passes many. */
const DELAY = 500

interface Exchange {
  baseCurrency?: string | null
  targetCurrency?: string | null
  /** The day whose rate counts. */
  date?: string | null
}

interface Listeners {
  onCompleted?: (answer: { rate: number }) => void
  onError?: (error: unknown) => void
}

async function findRate(
  variables: { baseCurrency: string; targetCurrency: string; date: string },
  amount = CENTS,
): Promise<number> {
  const data = await mutate(ConvertMoneyDocument, { ...variables, amount }, { isQuestion: true })
  const cents = data?.financeMutations?.convertFinanceMoney?.money?.money?.cents
  if (typeof cents === 'number' && cents < TOO_FEW_CENTS && amount === CENTS)
    return findRate(variables, CENTS_OF_WEAK)
  if (!cents) throw new Error('There is no exchange rate')
  return cents / amount
}

/** Asks what a currency was worth on a day. Only the answer to the latest question is told. */
export function useExchangeRate({ onCompleted, onError }: Listeners = {}) {
  const [loading, setLoading] = useState(false)
  const latest = useRef<{ timer?: ReturnType<typeof setTimeout> }>({})
  // An answer is told to the form as it is by then.
  const complete = useLatestCallback((rate: number) => onCompleted?.({ rate }))
  const fail = useLatestCallback((error: unknown) => onError?.(error))

  const supersede = () => {
    clearTimeout(latest.current.timer)
    latest.current = {}
    return latest.current
  }
  useEffect(() => () => void supersede(), [])

  const fetch = ({ baseCurrency, targetCurrency, date }: Exchange) => {
    if (!baseCurrency || !targetCurrency || !date) return
    const question = supersede()
    const settle = (tell: () => void) => {
      if (question !== latest.current) return
      setLoading(false)
      tell()
    }
    if (baseCurrency === targetCurrency) return settle(() => complete(1))

    setLoading(true)
    question.timer = setTimeout(() => {
      findRate({ baseCurrency, targetCurrency, date }).then(
        rate => settle(() => complete(rate)),
        (error: unknown) => settle(() => fail(error)),
      )
    }, DELAY)
  }
  const cancel = () => {
    supersede()
    setLoading(false)
  }
  return { fetch, cancel, loading }
}
