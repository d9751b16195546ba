/** The screens of one file, each under its own name. */
export const screensOf = <File extends Record<string, unknown>, Name extends keyof File & string>(
  load: () => Promise<File>,
  ...names: Name[]
) =>
  Object.fromEntries(names.map(name => [name, async () => (await load())[name]])) as {
    [Each in Name]: () => Promise<File[Each]>
  }
