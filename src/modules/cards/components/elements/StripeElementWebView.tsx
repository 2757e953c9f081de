import { useEffect, useMemo, useRef, useState } from 'react'

import { env } from '@/core/config'
import { useAsyncData } from '@/core/hooks'
import { deviceConsole, ErrorLogger } from '@/core/logging'
import { IsolatedPage, type IsolatedPageHandle } from '@/platform/isolatedPage'
import { useEffectEvent } from '@/platform/useEffectEvent'

import type { CompanyCard } from '../../records/cards'
import { createCardKey } from '../../records/createCardKey'
import { readPublishableKey } from '../../records/publishableKey'
import { copyNumber, displayCvc, displayNumber, displayPin } from './pages'
import { buildRendering, buildSetup, REPORT_ERRORS } from './scripts'

/** The issuer's page says nothing when it can't draw. */
const PATIENCE = 60_000

const pageBuilders = {
  issuingCardNumberDisplay: displayNumber,
  issuingCardCvcDisplay: displayCvc,
  issuingCardPinDisplay: displayPin,
  issuingCardCopyButton: copyNumber,
}

interface StripeElementWebViewProps {
  card: CompanyCard
  elementType: keyof typeof pageBuilders
  /** What a screen reader calls it. */
  title: string
  width: number | '100%'
  height: number | '100%'
  onElementLoad?: () => void
  /** There is nothing to see, and there won't be. */
  onElementFail?: () => void
  onCopyCardNumber?: () => void
}

function readMessage(text: string): { type?: unknown; data?: unknown } {
  try {
    return Object(JSON.parse(text))
  } catch {
    return {}
  }
}

/**
 * One secret of a card, drawn by the card's issuer in a page of its own. The app only fetches the key that opens it, and
 * keeps neither: what is shown here can't be read by our code.
 */
export function StripeElementWebView(props: StripeElementWebViewProps) {
  const { card, elementType, title, width, height, onElementLoad, onElementFail, onCopyCardNumber } = props
  const page = useRef<IsolatedPageHandle>(null)
  const html = useMemo(() => pageBuilders[elementType](), [elementType])
  const [isDrawn, setIsDrawn] = useState(false)
  // Not the tab's own: a phone stays on for weeks, and the platform may have a new one by now.
  const { data: publishableKey, loading } = useAsyncData(readPublishableKey, [card.externalId])

  const fail = useEffectEvent(() => onElementFail?.())
  const isLocked = !loading && !publishableKey
  useEffect(() => {
    if (isDrawn) return
    const timer = setTimeout(() => fail(), isLocked ? 0 : PATIENCE)
    return () => clearTimeout(timer)
  }, [isDrawn, isLocked])

  const handleLoad = () => {
    if (!publishableKey) return
    const { externalId: issuingCard, externalAccountId: stripeAccount } = card
    page.current?.run(buildSetup({ publishableKey, issuingCard, stripeAccount }))
  }

  const openCard = async (nonce: string) => {
    const key = await createCardKey(card.id, nonce)
    if (!key) throw new Error('The platform gives no key to the card')
    page.current?.run(buildRendering(card.externalId, nonce, key.secret))
  }

  const handleMessage = (text: string) => {
    const { type, data } = readMessage(text)
    if (type === 'nonce' && typeof data === 'string') openCard(data).catch(() => onElementFail?.())
    else if (type === 'elementLoaded') {
      setIsDrawn(true)
      onElementLoad?.()
    } else if (type === 'cardNumberCopied') onCopyCardNumber?.()
    else if (type === 'error') ErrorLogger.trackError(new Error(String(data)))
    else if (type !== undefined) deviceConsole.log('unknown', { type, data })
  }

  if (!publishableKey) return null
  return (
    <IsolatedPage
      key={card.externalId}
      ref={page}
      html={html}
      baseUrl={env().apiEndpoint ?? ''}
      title={title}
      width={width}
      height={height}
      scriptBefore={REPORT_ERRORS}
      onLoad={handleLoad}
      onGone={onElementFail}
      onMessage={handleMessage}
    />
  )
}
