import type { Cloud } from "../cloud";

/** The image CDN's address for a key of the "public/" area, as the app builds it. */
export function imageAddress({ settings }: Pick<Cloud, "settings">, key: string, edits?: object): string {
  const request = JSON.stringify({ bucket: settings.aws.bucket, key: `public/${key}`, edits });
  return `${settings.hosts.imageCdn}/${Buffer.from(request).toString("base64")}`;
}
