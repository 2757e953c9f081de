/*
 * Shows a page of HTML in a sandboxed frame. Scripts and texts cross its border as window
 * messages: `run` posts a script that the channel inside evaluates, and what the page posts comes
 * back to `onMessage`.
 */
import { useEffect, useImperativeHandle, useRef } from 'react'

import { useEffectEvent } from '../useEffectEvent'
import type { IsolatedPageComponent } from './types'

export type { IsolatedPageHandle } from './types'

/** The frame's origin is its own: nobody reaches into it, so it runs by itself what the app sends. */
const CHANNEL = `
window.ReactNativeWebView = { postMessage: text => parent.postMessage(text, '*') }
addEventListener('message', ({ source, data }) => source === parent && (0, eval)(data))
`

/**
 * A `</script>` within the text would end the element early; in a JavaScript string, `<\/` means
 * the same as `</`.
 */
const toElement = (script: string) => `<script>${script.replace(/<\//g, '<\\/')}</script>`

export const IsolatedPage = function IsolatedPage({
  ref,
  html,
  title,
  width,
  height,
  scriptBefore = '',
  onLoad,
  onMessage,
}) {
  const frame = useRef<HTMLIFrameElement>(null)
  useImperativeHandle(
    ref,
    () => ({ run: script => frame.current?.contentWindow?.postMessage(script, '*') }),
    [],
  )

  // Messages from any window arrive here, so only texts whose source is this very frame are passed
  // on.
  const handleMessage = useEffectEvent(({ source, data }: MessageEvent<unknown>) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data)
  })
  useEffect(() => {
    addEventListener('message', handleMessage)
    return () => removeEventListener('message', handleMessage)
  }, [])

  return (
    <iframe
      ref={frame}
      title={title}
      sandbox="allow-scripts allow-modals"
      allow="clipboard-write *"
      srcDoc={html.replace('<head>', `<head>${toElement(CHANNEL)}${toElement(scriptBefore)}`)}
      scrolling="no"
      onLoad={onLoad}
      style={{ display: 'block', width, height, border: 0, background: 'transparent' }}
    />
  )
} satisfies IsolatedPageComponent
