import { Component, type ReactNode } from 'react'
import { DetailRow } from '../ui/rows/DetailRow'

/** One value that nobody foresaw must not take the whole record with it: its row shows the label alone. */
export class Harmless extends Component<{ label: string; children: ReactNode }> {
  override state = { failed: false }

  static getDerivedStateFromError() {
    return { failed: true }
  }

  override render() {
    return this.state.failed ? <DetailRow label={this.props.label} /> : this.props.children
  }
}
