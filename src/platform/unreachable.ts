/** There was no way to the server, so nothing can have arrived. */
export class NeverSent extends Error {}

export const unreachable = (Reason: new (message: string) => Error = Error) =>
  new Reason(navigator.onLine ? 'No route to host' : 'Connection failed')
