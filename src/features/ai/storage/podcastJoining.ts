import { fileExists, readBytesSync, removeEntry, writeContent } from "@/platform/files/fileSystem";
import { joinMp3 } from "./mp3";
import type { FileName, NotebookSpace } from "./notebookSpace";

export function podcastJoining(space: NotebookSpace) {
  return {
    /**
     * The address of one file with all of a podcast's segments, or null when none has audio. The file is reused until
     * the segments on the device change, as they do when the missing ones have been downloaded.
     */
    concatenatePodcastAudio(podcastId: string, segmentUris: string[]): string | null {
      const joinedName: FileName = [podcastId, "full_v3", "mp3"];
      const contentsName: FileName = [podcastId, "full_v3", "txt"];
      const segments = segmentUris.filter(fileExists);
      // Names only: the system may move the app's folder.
      const contents = segments.map((uri) => uri.slice(uri.lastIndexOf("/") + 1)).join("\n");

      const existing = space.findFile("podcasts", joinedName);
      const listed = space.findFile("podcasts", contentsName);
      const isCurrent = listed && new TextDecoder().decode(readBytesSync(listed)) === contents;
      if (existing && (isCurrent || segments.length === 0)) return existing;

      space.deleteFiles("podcasts", [contentsName, [podcastId, "full", "mp3"], [podcastId, "full_v2", "mp3"]]);
      const audio = joinMp3(segments.map(readBytesSync));
      if (audio.length === 0) return null;

      const path = space.prepareFile("podcasts", joinedName);
      try {
        writeContent(path, audio);
      } catch (error) {
        removeEntry(path);
        throw error;
      }
      writeContent(space.prepareFile("podcasts", contentsName), contents);
      return path;
    },
  };
}
