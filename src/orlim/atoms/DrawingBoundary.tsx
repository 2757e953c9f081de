import { Component, type PropsWithChildren, type ReactNode } from 'react'

import { ErrorLogger } from '@/core/logging'

interface DrawingBoundaryProps {
  /** What the log says of it. */
  hint: string
  /** What stands there then. */
  fallback?: ReactNode
  onBroken?: () => void
  /** What is drawn. Another one has its own try: lists draw their rows again for others. */
  subject?: string
}

/** One thing that can't be drawn must not take the screen with it. */
export class DrawingBoundary extends Component<PropsWithChildren<DrawingBoundaryProps>> {
  override state = { isBroken: false, subject: this.props.subject }

  static getDerivedStateFromProps = ({ subject }: DrawingBoundaryProps, drawn: { subject?: string }) =>
    subject === drawn.subject ? null : { isBroken: false, subject }

  static getDerivedStateFromError = () => ({ isBroken: true })

  override componentDidCatch(error: unknown) {
    ErrorLogger.trackError(error, { hint: this.props.hint })
    this.props.onBroken?.()
  }

  override render() {
    return this.state.isBroken ? this.props.fallback : this.props.children
  }
}
