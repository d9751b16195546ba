/** For what changes its look: `classNames(styles.bar, dark && styles.dark)`. */
export const classNames = (...names: (string | false | null | undefined)[]) => names.filter(Boolean).join(' ')
