import type { Ref } from 'react'

export interface WebViewHandle {
  /** Runs a script in the page that is open. */
  run(script: string): void
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>
  /** Nothing is shown of what is no page of the web. */
  uri: string
  /** What a screen reader calls the page. */
  title: string
  /** Runs in each page before its own content, as far as the platform allows that. */
  scriptBefore?: string
  /** Runs in each page once it has loaded. */
  scriptAfter?: string
  /** Told what scripts in the page post with `window.ReactNativeWebView.postMessage(text)`. */
  onMessage?: (text: string) => void
}
