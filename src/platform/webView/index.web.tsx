import { useImperativeHandle, useRef } from 'react'

import { isWebPage } from '../linking/ownScheme'
import type { WebViewProps } from './types'

export type { WebViewHandle } from './types'

declare global {
  interface Window {
    ReactNativeWebView?: { postMessage(text: string): void }
    /** A frame's own part of the history, which it otherwise shares with the page around it. */
    navigation?: { canGoBack: boolean; back(): void }
  }
  interface PerformanceEntry {
    responseStatus?: number
  }
}

function runIn(frame: HTMLIFrameElement | null, script: string | undefined) {
  const page = frame?.contentDocument // null for a page of another origin, which lets nobody in
  if (!page || !script) return
  const element = page.createElement('script')
  element.text = script
  page.documentElement.append(element)
  element.remove()
}

function goBackIn(frame: HTMLIFrameElement | null) {
  const history = frame?.contentDocument && frame.contentWindow?.navigation
  if (history && history.canGoBack) history.back()
}

/** A browser puts a page of its own into the frame when there is no answer, and lets nobody look into it. */
function hasFailed(frame: HTMLIFrameElement) {
  if (!frame.contentDocument) return new URL(frame.src).origin === window.location.origin
  const [arrival] = frame.contentWindow?.performance.getEntriesByType('navigation') ?? []
  return (arrival?.responseStatus ?? 0) >= 400
}

/**
 * A page of the local platform in a frame. Only pages of the app's own origin can be listened to, and only once they
 * have loaded: what is put into a frame before is gone when its page arrives.
 */
export function WebView({
  ref,
  uri,
  title,
  scriptBefore,
  scriptAfter,
  onLoad,
  onFail,
  onMessage,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  useImperativeHandle(
    ref,
    () => ({
      run: script => runIn(frame.current, script),
      goBack: () => goBackIn(frame.current),
    }),
    [],
  )

  const handleLoad = () => {
    const page = frame.current
    if (!page) return
    const isFailure = hasFailed(page)
    if (isFailure) onFail?.()
    if (!page.contentDocument || !page.contentWindow) return
    page.contentWindow.ReactNativeWebView = { postMessage: text => onMessage?.(text) }
    runIn(page, scriptBefore)
    runIn(page, scriptAfter)
    if (!isFailure) onLoad?.(page.contentWindow.location.href)
  }

  if (!isWebPage(uri)) return null
  return (
    <iframe
      ref={frame}
      src={uri}
      title={title}
      onLoad={handleLoad}
      style={{ flex: 1, minHeight: 0, border: 0, background: 'white' }}
    />
  )
}
