import { Component, type ReactNode } from 'react'
import { logError } from './log'

interface ErrorBoundaryProps {
  /** Stands in the place of children that couldn't be drawn. A function gets the way to draw them anew. */
  instead?: ReactNode | ((retry: () => void) => ReactNode)
  onFailure?: () => void
  children: ReactNode
}

/** What nobody foresaw in one part of the screen must not take the rest with it. */
export class ErrorBoundary extends Component<ErrorBoundaryProps> {
  override state = { failed: false }

  static getDerivedStateFromError() {
    return { failed: true }
  }

  override componentDidCatch(error: Error) {
    logError(error)
    this.props.onFailure?.()
  }

  private retry = () => this.setState({ failed: false })

  override render() {
    const { instead, children } = this.props
    if (!this.state.failed) return children
    return typeof instead === 'function' ? instead(this.retry) : instead
  }
}
