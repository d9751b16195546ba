/** One line in the platform's log. Never hand it a token, a member's record or what someone typed. */
export function logDebug(line: string) {
  console.debug(line)
}
