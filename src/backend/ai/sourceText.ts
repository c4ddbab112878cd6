const MAX_SOURCE_TEXT = 30_000;

/** As much of the user's sources as the service takes in one request. */
export const limitSourceText = (text: string): string => text.slice(0, MAX_SOURCE_TEXT);

export const normalizeNoteContent = (text: string): string => limitSourceText(text.trim());
