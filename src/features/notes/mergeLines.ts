interface Match {
  /** The places of one line in two texts. */
  was: number;
  is: number;
  above?: Match;
}

/** What a text has under each line of `seen` that still stands in it, by that line's place. At -1 is what stands above. */
function linesUnder(seen: string[], text: string[]): Map<number, string[]> {
  const places = new Map<string, number[]>();
  for (const [is, line] of text.entries()) places.set(line, [is, ...(places.get(line) ?? [])]);
  // The end of the longest common run, of the next shorter one and so on, each as high in the text as it can stand.
  const runs: Match[] = [{ was: -1, is: -1 }];
  for (const [was, line] of seen.entries()) {
    let length = runs.length;
    for (const is of places.get(line) ?? []) {
      while ((runs[length - 1]?.is ?? -1) >= is) length--;
      runs[length] = { was, is, above: runs[length - 1] };
    }
  }
  const under = new Map<number, string[]>();
  let end = text.length;
  for (let match = runs.at(-1); match; match = match.above) {
    under.set(match.was, text.slice(match.is + 1, end));
    end = match.is;
  }
  return under;
}

const holds = (lines: string[], part: string[]) =>
  lines.some((_line, start) => part.every((line, index) => line === lines[start + index]));

/** What two devices wrote in the same places, one under the other. A text that is merged again adds nothing. */
function joinAdded(ones: string[][], others: string[][], parting: string[]): string[] {
  const [one, other] = [ones.flat(), others.flat()];
  if (holds(one, other)) return one;
  if (holds(other, one)) return other;
  return ones.flatMap((above, place) => {
    const below = others[place] ?? [];
    return [...above, ...(above.at(-1) && below[0] ? parting : []), ...below];
  });
}

/**
 * Two versions of the lines that were `seen`, as one. A line that either side has deleted or corrected goes, and what
 * either has written stays. `parting` stands between what both wrote in one place.
 */
export function mergeLines(seen: string[], one: string[], other: string[], parting: string[] = []): string[] {
  const [underOne, underOther] = [linesUnder(seen, one), linesUnder(seen, other)];
  const merged: string[][] = [];
  // What was written under the last line that both still have.
  let ones = [underOne.get(-1) ?? []];
  let others = [underOther.get(-1) ?? []];
  for (const [place, line] of seen.entries()) {
    const [below, otherBelow] = [underOne.get(place), underOther.get(place)];
    if (below && otherBelow) {
      merged.push(joinAdded(ones, others, parting), [line]);
      [ones, others] = [[], []];
    }
    ones.push(below ?? []);
    others.push(otherBelow ?? []);
  }
  return [...merged.flat(), ...joinAdded(ones, others, parting)];
}
