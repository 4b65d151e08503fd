import { Component, type ReactNode } from 'react'
import { logEvent } from '@/core/device/logEvent'
import { DrawingFailed } from './DrawingFailed'

type Props = {
  /** What the event log calls this part of the app. */
  place: string
  /** For what lies over the screens: its failure takes a strip at the bottom, not a page. */
  isStrip?: boolean
  /** The way out, beside trying again. */
  onLeave?: () => void
  children: ReactNode
}

/** Keeps a failure to draw inside one part of the app, so that everything else stays in reach. */
export class Boundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  componentDidCatch(error: unknown) {
    // The error's message can quote an answer of the server, and with it the user's data.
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
