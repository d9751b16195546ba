/** A build for phones takes the phone's side, any other the browser's: see "imports" in package.json. */
export { platform } from '#platform'
