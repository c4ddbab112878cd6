import type { S3Object } from "../../../src/backend/generated/records";
import type { Cloud } from "../../cloud";
import type { Caption } from "../../pictures/caption";
import type { MotifName } from "../../pictures/motifs/motifs";
import type { Shape } from "../../pictures/pictureSvg";
import { type Clip, videoIdOf } from "../../video/clips";

/** "-operated" adds a pair of instruments to an organ. */
export type Subject = MotifName | `${MotifName}-operated`;

/** A reference to "public/" + key. Pictures need nothing stored: they are drawn when asked for. */
export function file(cloud: Cloud, key: string): S3Object {
  return { bucket: cloud.settings.aws.bucket, region: "us-east-1", key };
}

export function picture(cloud: Cloud, folder: string, subject: Subject, shape: Shape, caption?: Caption): S3Object {
  return file(cloud, `${folder}/${subject}-${shape}${caption ? `[${caption.label}|${caption.title}]` : ""}.webp`);
}

export function addJson(cloud: Cloud, key: string, value: unknown): S3Object {
  cloud.objects.putJson(`public/${key}`, value);
  return file(cloud, key);
}

/** Gives the id for a record's `videoID`. */
export function addVideo(cloud: Cloud, clip: Clip, ownerId: string) {
  return cloud.records.put("videoObject", { id: videoIdOf(clip, ownerId) }).id;
}

/** A web page that plays a clip. */
export function videoPage(cloud: Cloud, clip: Clip) {
  return `${cloud.settings.hosts.videoCdn}/watch/${clip}`;
}
