import type { CDPSession, Locator, Page } from '@playwright/test'

/** A keyboard that shows a word before it is finished, as Chinese ones do, and Android's with any word. */
export class ComposingKeyboard {
  private constructor(private readonly keys: CDPSession) {}

  static connect = async (page: Page) => new ComposingKeyboard(await page.context().newCDPSession(page))

  async compose(field: Locator, text: string) {
    await field.focus()
    for (let end = 1; end <= text.length; end++)
      await this.keys.send('Input.imeSetComposition', {
        text: text.slice(0, end),
        selectionStart: end,
        selectionEnd: end,
      })
  }

  finish = (text: string) => this.keys.send('Input.insertText', { text })

  /** Enter as it is meant, or the one that only ends the word. */
  async enter({ endsWord = false } = {}) {
    const key = { key: 'Enter', code: 'Enter', windowsVirtualKeyCode: endsWord ? 229 : 13 }
    await this.keys.send('Input.dispatchKeyEvent', { type: 'keyDown', text: '\r', ...key })
    await this.keys.send('Input.dispatchKeyEvent', { type: 'keyUp', ...key })
  }
}
