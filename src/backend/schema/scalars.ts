/** The TypeScript type of each scalar's values, for the generators. */
export const SCALAR_TYPES: Record<string, string> = {
  ID: "string",
  String: "string",
  Int: "number",
  Float: "number",
  Boolean: "boolean",
  AWSDateTime: "string",
  AWSJSON: "string",
  TextOrNumber: "string | number",
};
