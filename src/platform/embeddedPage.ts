/**
 * Shows a web page inside an element. Pages of the app's own server have the member's cookies and a channel. Whoever
 * logs in needs none of it, so it doesn't come with the rest of the platform.
 */
export { embedPage } from '#embeddedPage'
