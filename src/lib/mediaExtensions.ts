// Generated audio and pictures come in two formats each.

export const audioExtension = (mimeType: string) => (mimeType.includes("wav") ? "wav" : "mp3");

export const imageExtension = (mimeType: string) => (mimeType.includes("png") ? "png" : "jpg");
