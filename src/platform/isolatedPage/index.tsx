/*
 * Shows a page of HTML in the phone's web view, in a box of the given size. Scripts go in through
 * the handle's `run`, and the texts that the page posts come out through `onMessage`.
 */
import { useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { WebView } from 'react-native-webview'

import type { IsolatedPageComponent } from './types'

export type { IsolatedPageHandle } from './types'

export const IsolatedPage = function IsolatedPage({
  ref,
  html,
  baseUrl,
  title,
  width,
  height,
  scriptBefore,
  onLoad,
  onGone,
  onMessage,
}) {
  const view = useRef<WebView>(null)
  // The closing `true` gives each script a plain result, as the library asks. Without a mounted
  // view the script is dropped.
  useImperativeHandle(ref, () => ({ run: script => view.current?.injectJavaScript(`${script}\ntrue`) }), [])
  return (
    <View style={{ width, height }}>
      <WebView
        ref={view}
        source={{ html, baseUrl }}
        accessibilityLabel={title}
        originWhitelist={['*']}
        textZoom={100}
        scrollEnabled={false}
        style={{ flex: 1, backgroundColor: 'transparent' }}
        injectedJavaScriptBeforeContentLoaded={scriptBefore}
        onLoad={onLoad}
        onRenderProcessGone={onGone}
        onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      />
    </View>
  )
} satisfies IsolatedPageComponent
