import 'react'

declare module 'react' {
  /** Style sheets take sizes from their components: `style={{ '--lines': 2 }}`. */
  interface CSSProperties {
    [variable: `--${string}`]: string | number | undefined
  }
}
