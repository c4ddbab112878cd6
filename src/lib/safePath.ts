/** Whether an id from outside can stand as one folder or file name. */
export function isSafeSegment(segment: string): boolean {
  // A path is read as a URL, which drops surrounding white space and undoes escapes.
  const name = segment.trim().replace(/%2e/gi, ".");
  return name !== "" && name !== "." && name !== ".." && !/[/\\]|%2f|%5c/i.test(name);
}

/** The id itself. Throws when it cannot stand as one folder or file name. */
export function safeSegment(segment: string): string {
  if (!isSafeSegment(segment)) throw new Error(`PathError: ${JSON.stringify(segment)} is not a plain name`);
  return segment;
}

/** Whether a relative path could climb out of the folder it is joined to. */
export function climbsOut(path: string): boolean {
  return path.split(/[/\\]/).includes("..");
}
