/*
 * Builds the storage service's XML answers, with errors and results sharing one envelope, and the
 * ETags that go with them.
 */
import { createHash } from "node:crypto";
import { escapeHtml } from "../../src/lib/html";

/**
 * Elements follow the order of the fields. Only values are escaped, so names must already be valid
 * tags.
 */
export function elements(fields: Record<string, string | number>): string {
  return Object.entries(fields)
    .map(([name, value]) => `<${name}>${escapeHtml(String(value))}</${name}>`)
    .join("");
}

export function xmlResponse(root: string, content: string, status = 200): Response {
  const body = `<?xml version="1.0" encoding="UTF-8"?>\n<${root}>${content}</${root}>`;
  return new Response(body, { status, headers: { "Content-Type": "application/xml" } });
}

export function storageError(status: number, Code: string, Message: string): Response {
  return xmlResponse("Error", elements({ Code, Message }), status);
}

/**
 * The double quotes belong to the header's syntax.
 */
export const etagOf = (bytes: Uint8Array) => `"${createHash("md5").update(bytes).digest("hex")}"`;
