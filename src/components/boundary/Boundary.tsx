import { Component, type ReactNode } from 'react'
import { logEvent } from '@/core/device/logEvent'
import { DrawingFailed } from './DrawingFailed'

type Props = {
  /** What the event log calls this part of the app. */
  place: string
  /** For overlays: show the failure as a strip at the bottom instead of a full page. */
  isStrip?: boolean
  /** Offers a way to leave, in addition to the retry. */
  onLeave?: () => void
  children: ReactNode
}

/** Contains a render error in one part of the app, so that the rest stays usable. */
export class Boundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  componentDidCatch(error: unknown) {
    // The error message is not logged: it can quote a server response with the user's data.
    const facts = { place: this.props.place, error: error instanceof Error ? error.name : typeof error }
    console.error(`Drawing failed in ${facts.place}`)
    logEvent('drawing_failed', facts)
  }

  private handleRetry = () => this.setState({ hasFailed: false })

  private handleLeave = () => {
    this.props.onLeave?.()
    this.handleRetry()
  }

  render() {
    const { children, isStrip, onLeave } = this.props
    if (!this.state.hasFailed) return children
    return (
      <DrawingFailed isStrip={isStrip} onRetry={this.handleRetry} onLeave={onLeave && this.handleLeave} />
    )
  }
}
