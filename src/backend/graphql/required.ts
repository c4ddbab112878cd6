/** The record that a reply has to hold, such as the one just written. A reply without it is a failed request. */
export function required<Value>(record: Value | null | undefined): Value {
  if (record === null || record === undefined) throw new Error("The reply holds no record");
  return record;
}
