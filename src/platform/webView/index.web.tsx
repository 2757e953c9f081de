import { useImperativeHandle, useRef } from 'react'

import { isWebPage } from '../linking/ownScheme'
import type { WebViewProps } from './types'

export type { WebViewHandle } from './types'

declare global {
  interface Window {
    ReactNativeWebView?: { postMessage(text: string): void }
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

/**
 * A page of the local platform in a frame. Only pages of the app's own origin can be listened to, and only once they
 * have loaded: what is put into a frame before is gone when its page arrives.
 */
export function WebView({ ref, uri, title, scriptBefore, scriptAfter, onMessage }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  useImperativeHandle(ref, () => ({ run: script => runIn(frame.current, script) }), [])

  const handleLoad = () => {
    const page = frame.current
    if (!page?.contentDocument || !page.contentWindow) return
    page.contentWindow.ReactNativeWebView = { postMessage: text => onMessage?.(text) }
    runIn(page, scriptBefore)
    runIn(page, scriptAfter)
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
