type Point = [x: number, y: number]

interface Pinch {
  onStart: () => void
  /** `factor` is the step since the last call; the middle of the fingers is told from the box's corner. */
  onPinch: (factor: number, middle: Point) => void
  onEnd: () => void
}

/** Two fingers on a box that scrolls. Its style has to leave them to us: "touch-action: pan-x pan-y". */
export function followPinch(box: HTMLElement, signal: AbortSignal, { onStart, onPinch, onEnd }: Pinch) {
  let last: { gap: number; middle: Point } | undefined

  const move = (event: TouchEvent) => {
    const [one, other] = event.touches
    if (!one || !other) return
    if (event.cancelable) event.preventDefault()
    const corner = box.getBoundingClientRect()
    const gap = Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) || 1
    const middle: Point = [
      (one.clientX + other.clientX) / 2 - corner.left,
      (one.clientY + other.clientY) / 2 - corner.top,
    ]
    if (last) {
      box.scrollBy(last.middle[0] - middle[0], last.middle[1] - middle[1])
      onPinch(gap / last.gap, middle)
    } else onStart()
    last = { gap, middle }
  }
  const end = ({ touches }: TouchEvent) => {
    if (!last || touches.length > 1) return
    last = undefined
    onEnd()
  }
  box.addEventListener('touchmove', move, { signal, passive: false })
  box.addEventListener('touchend', end, { signal })
  box.addEventListener('touchcancel', end, { signal })
}
