import { standing } from './layers'
import { closeTop } from './stack'

/** Escape closes what lies over a page. Where the focus is only shows while it moves by keys: see base.css. */
export function listenToKeys() {
  const { dataset } = document.documentElement
  addEventListener('keydown', ({ key, isComposing }) => {
    if (key === 'Tab') dataset.keys = ''
    if (key === 'Escape' && !isComposing && standing().at(-1)?.kind === 'overlay') closeTop()
  })
  addEventListener('pointerdown', () => delete dataset.keys, { capture: true })
}
