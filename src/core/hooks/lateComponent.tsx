import { type ComponentType, useEffect, useState } from 'react'

/**
 * A component that loads when it is first drawn, or earlier by `preload`. Unlike React's `lazy`, it is there in
 * the very drawing in which it has arrived: after a fallback, React holds back what took its place for 300 ms.
 */
export function lateComponent<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let Loaded: ComponentType<Props> | undefined
  let loading: Promise<void> | undefined
  const preload = () =>
    (loading ??= load().then(module => {
      Loaded = module.default
    }))

  function Late(props: Props) {
    const [Component, setComponent] = useState(() => Loaded)
    useEffect(() => {
      if (!Component) void preload().then(() => setComponent(() => Loaded))
    }, [Component])
    return Component ? <Component {...props} /> : null
  }
  return Object.assign(Late, { preload })
}
