/** What a stream brings, as it comes. Only new browsers go through one by themselves. */
export async function* partsOf<Part>(stream: ReadableStream<Part>) {
  const reader = stream.getReader()
  for (;;) {
    const { done, value } = await reader.read()
    if (done) return
    yield value
  }
}
