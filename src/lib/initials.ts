/** What stands in for a missing photo. "M", for "médico", unless both names are known. */
export function initialsOf(name: string | null | undefined, familyName: string | null | undefined): string {
  return name && familyName ? name.charAt(0) + familyName.charAt(0) : "M";
}
