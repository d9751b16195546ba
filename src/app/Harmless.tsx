import { Component, type ReactNode } from 'react'
import { logDebug } from './log'

interface HarmlessProps {
  /** Stands in the place of children that couldn't be drawn. */
  instead?: ReactNode
  onFailure?: () => void
  children: ReactNode
}

/** What nobody foresaw in one part of the screen must not take the rest with it. */
export class Harmless extends Component<HarmlessProps> {
  override state = { failed: false }

  static getDerivedStateFromError() {
    return { failed: true }
  }

  override componentDidCatch(error: Error) {
    logDebug(String(error))
    this.props.onFailure?.()
  }

  override render() {
    return this.state.failed ? this.props.instead : this.props.children
  }
}
