// Where nobody has a session, this worker opens in the place of our server: see src/platform/browser/doorkeeper.ts.
addEventListener('fetch', event => {
  const { destination } = event.request
  if (destination === 'iframe') event.respondWith(new Response('', { headers: { 'content-type': 'text/html' } }))
})
