import type { ComponentType, Ref } from 'react'

export interface IsolatedPageHandle {
  /** Runs a script in the page. */
  run(script: string): void
}

export interface IsolatedPageProps {
  ref?: Ref<IsolatedPageHandle>
  /** The whole page, as HTML. It posts texts with `window.ReactNativeWebView.postMessage(text)`. */
  html: string
  /** The address that the page believes to have come from. Browsers give it none. */
  baseUrl: string
  /** What a screen reader calls it. */
  title: string
  width: number | '100%'
  height: number | '100%'
  /** Runs before anything of the page does. */
  scriptBefore?: string
  /** The page has loaded, the scripts that it names too. */
  onLoad?: () => void
  /** It is blank from now on: a phone takes the memory of its pages while people look at another app. */
  onGone?: () => void
  onMessage?: (text: string) => void
}

/**
 * A small page that the app has written itself, and that shows somebody else's secrets: neither can look into the other.
 * It is see-through, doesn't scroll, and keeps its size whatever the system's font size is.
 */
export type IsolatedPageComponent = ComponentType<IsolatedPageProps>
