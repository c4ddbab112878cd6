import path from "node:path";

export const MEDIA_FOLDER = path.join(__dirname, "../media");

/** The recordings that every sample video reuses, and their length in seconds. */
export const CLIP_SECONDS = { surgery: 100, lecture: 100, lesson: 16, brief: 10 };

export type Clip = keyof typeof CLIP_SECONDS;

/** The demonstration stream of the surgeries feed, whose id is fixed in the app. */
const DEMO_VIDEO_ID = "qia";

/** A download whose video id holds this word is sent without a Content-Length. */
export const NO_LENGTH = "sin-longitud";

const isClip = (name: string): name is Clip => Object.hasOwn(CLIP_SECONDS, name);

export const videoIdOf = (clip: Clip, ownerId: string) => `${clip}-${ownerId}`;

/** A video id begins with the name of its clip. Any other id is a video that does not exist. */
export function clipOf(videoId: string): Clip | undefined {
  const [name = ""] = videoId.split("-");
  if (videoId === DEMO_VIDEO_ID) return "surgery";
  return isClip(name) ? name : undefined;
}
