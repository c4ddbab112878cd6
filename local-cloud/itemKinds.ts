const OWN_RECORDS = ["Surgery", "Talk", "Course", "Quiz", "Article", "Playlist"] as const;

export const ITEM_KINDS = [...OWN_RECORDS, "Webinar", "Master", "InteractiveGame"] as const;

/** The record that holds a kind of item. The newer kinds share one. */
export function recordOfKind(kind: (typeof ITEM_KINDS)[number]) {
  return OWN_RECORDS.find((name) => name === kind) ?? "Product";
}
