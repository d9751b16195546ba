/** Many browsers lay the keyboard over the page. It must end above it, or the buttons of a form are hidden. */
export function makeRoomForKeyboard() {
  const seen = window.visualViewport
  seen?.addEventListener('resize', () => {
    const covered = Math.round(innerHeight - seen.height * seen.scale)
    document.documentElement.style.setProperty('--keyboard-height', `${Math.max(0, covered)}px`)
    if (covered > 0) document.activeElement?.scrollIntoView({ block: 'nearest' })
  })
}
