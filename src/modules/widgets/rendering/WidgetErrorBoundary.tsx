import { Component, type PropsWithChildren } from 'react'

import { ErrorLogger } from '@/core/logging'

/** One widget that can't be drawn must not take the screen with it. */
export class WidgetErrorBoundary extends Component<PropsWithChildren<{ onBroken: () => void }>> {
  override state = { isBroken: false }

  static getDerivedStateFromError = () => ({ isBroken: true })

  override componentDidCatch(error: unknown) {
    ErrorLogger.trackError(error, { hint: 'A widget could not be drawn' })
    this.props.onBroken()
  }

  override render() {
    return this.state.isBroken ? null : this.props.children
  }
}
