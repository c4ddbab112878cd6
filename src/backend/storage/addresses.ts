import { fromByteArray } from "base64-js";
import { getBackendEnvName } from "../clientSetup/backendConfig";
import { settings } from "../settings/settings";

type Key = string | null | undefined;

/** A storage reference as a document selects it. */
export interface StorageReference {
  key: string;
}

/** A storage reference with the address at which its picture loads. */
export interface StoredImage extends StorageReference {
  url: string;
}

interface ImageEdits {
  resize: { width: number; height: number; fit: "cover" };
}

/** The keys in records are relative to the bucket's public area. */
export function publicPath(key: string): string {
  return `public/${key}`;
}

/** The image CDN reads its whole path as the Base64 text of a request. */
export function getOptimizedCloudFrontImage(key: string, edits?: ImageEdits): string {
  const request = JSON.stringify({ bucket: settings.aws.bucket, key: publicPath(key), edits });
  return `${settings.hosts.imageCdn}/${fromByteArray(new TextEncoder().encode(request))}`;
}

export function getStaticUrlImg(key: Key): string {
  return key ? getOptimizedCloudFrontImage(key) : "";
}

export function withImageUrl<Reference extends StorageReference>(
  reference: Reference | null | undefined,
): (Reference & StoredImage) | null {
  return reference ? { ...reference, url: getStaticUrlImg(reference.key) } : null;
}

/**
 * The address of a video file in the bucket itself.
 * @public
 */
export function getStaticUrlVideo(key: Key): string {
  return key ? `${settings.hosts.storage}/${publicPath(key)}` : "";
}

/** The HLS stream of a video object. */
export function getStreamUrl(videoId: Key): string {
  return videoId ? `${settings.hosts.videoCdn}/public/${videoId}/${videoId}.m3u8` : "";
}

/** The one MP4 rendition of a video object, for an offline copy. */
export function getVideoDownloadUrl(videoId: string): string {
  const { production, development } = settings.hosts.videoDownloads;
  return `${getBackendEnvName() === "produ" ? production : development}/public/${videoId}_640x360p.mp4`;
}
