import type { Ref } from 'react'

export interface WebViewHandle {
  /** Runs a script in the page that is open. */
  run(script: string): void
  /** Goes back to the page before, if there is one. */
  goBack(): void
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
  /** Told of each page that has loaded, with its address. */
  onLoad?: (address: string) => void
  /** The page can't be had, or its server answers with an error. */
  onFail?: () => void
  /** Told what scripts in the page post with `window.ReactNativeWebView.postMessage(text)`. */
  onMessage?: (text: string) => void
}
