/** Whether an id from outside can stand as one folder or file name. */
export function isSafeSegment(segment: string): boolean {
  return segment !== "" && segment !== "." && segment !== ".." && !/[/\\]/.test(segment);
}

/** Whether a relative path could climb out of the folder it is joined to. */
export function climbsOut(path: string): boolean {
  return path.split(/[/\\]/).includes("..");
}
