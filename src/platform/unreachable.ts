export const unreachable = () => new Error(reason())

/** There was no way to the server, so nothing can have arrived. */
export class NeverSent extends Error {
  constructor() {
    super(reason())
  }
}

const reason = () => (navigator.onLine ? 'No route to host' : 'Connection failed')
