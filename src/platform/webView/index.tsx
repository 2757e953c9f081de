import { useImperativeHandle, useRef } from 'react'
import { WebView as NativeWebView } from 'react-native-webview'

import { linking } from '../linking'
import { isWebPage } from '../linking/ownScheme'
import type { WebViewProps } from './types'

export type { WebViewHandle } from './types'

/** Fills its parent with a page of the web. It takes part in the device's cookie store. */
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
  const view = useRef<NativeWebView>(null)
  useImperativeHandle(
    ref,
    () => ({
      run: script => view.current?.injectJavaScript(`${script}\ntrue`),
      goBack: () => view.current?.goBack(),
    }),
    [],
  )

  /** A page may lead on to other pages; mail and phone numbers open outside, and everything else nowhere. */
  const mayLoad = (address: string) => {
    if (isWebPage(address) || address.startsWith('about:')) return true
    void linking.open(address)
    return false
  }

  if (!isWebPage(uri)) return null
  return (
    <NativeWebView
      ref={view}
      source={{ uri }}
      accessibilityLabel={title}
      style={{ flex: 1 }}
      originWhitelist={['*']} // otherwise the library itself opens what it doesn't know
      onShouldStartLoadWithRequest={({ url }) => mayLoad(url)}
      injectedJavaScriptBeforeContentLoaded={scriptBefore}
      injectedJavaScript={scriptAfter}
      onLoad={({ nativeEvent }) => onLoad?.(nativeEvent.url)}
      onError={onFail}
      onHttpError={onFail}
      onRenderProcessGone={onFail} // Android takes its memory away while the app is in the background
      onOpenWindow={({ nativeEvent }) => void linking.openPage(nativeEvent.targetUrl)} // else it would do nothing
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
    />
  )
}
