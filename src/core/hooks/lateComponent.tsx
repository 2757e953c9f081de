import { type ComponentType, useEffect, useState } from 'react'

import { deviceConsole } from '@/core/logging'

const PAUSE_AFTER_FAILURE = 2000

/**
 * A component that loads when it is first rendered, or earlier by `preload`. Unlike React's `lazy`, it is there in
 * the very render in which it has arrived: after a fallback, React holds back what took its place for 300 ms. And
 * it doesn't fail for good when a browser can't fetch its code: it goes on trying while it is to be seen.
 */
export function lateComponent<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let Loaded: ComponentType<Props> | undefined
  let loading: Promise<void> | undefined
  const preload = () =>
    (loading ??= load().then(
      module => {
        Loaded = module.default
      },
      (error: unknown) => {
        deviceConsole.warn('A screen did not load:', error)
        loading = undefined
      },
    ))

  function Late(props: Props) {
    const [Component, setComponent] = useState(() => Loaded)
    useEffect(() => {
      if (Component) return
      let isShown = true
      const attempt = async () => {
        await preload()
        if (Loaded) setComponent(() => Loaded)
        else if (isShown) setTimeout(attempt, PAUSE_AFTER_FAILURE)
      }
      void attempt()
      return () => {
        isShown = false
      }
    }, [Component])
    return Component ? <Component {...props} /> : null
  }
  return Object.assign(Late, { preload, isLoaded: () => Loaded !== undefined })
}
