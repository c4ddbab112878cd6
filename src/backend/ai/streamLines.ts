/**
 * The lines that a fragment completes; the unfinished rest stays in `buffer`. Only the fragment is searched, since one
 * line can be megabytes of audio that arrive in thousands of fragments.
 */
export function takeLines(accumulator: { buffer: string }, fragment: string, flush: boolean): string[] {
  const [first = "", ...others] = fragment.split("\n");
  const lines = [accumulator.buffer + first, ...others];
  accumulator.buffer = flush ? "" : (lines.pop() ?? "");
  return lines;
}

/** Hands an answer's body over as it grows, until it ends or `isDone` says that the rest is of no use. */
export async function readBody(response: Response, onText: (text: string) => void, isDone = () => false) {
  const reader = response.body?.getReader();
  if (!reader) return onText(await response.text());

  const decoder = new TextDecoder();
  while (!isDone()) {
    const { done, value } = await reader.read();
    onText(decoder.decode(value, { stream: !done }));
    if (done) return;
  }
}
