import { ignore } from "@/lib/errors";
import type * as Phone from "./playAudio";

// The library drops the promise of its element's play(), so a refusal or a quick pause would be an uncaught error.
export const playAudio: typeof Phone.playAudio = (player) => {
  const element = "media" in player ? player.media : "_currentMedia" in player && player._currentMedia;
  if (element instanceof HTMLAudioElement) element.play().catch(ignore);
};
