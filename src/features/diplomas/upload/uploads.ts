import type { S3Object } from "@/backend/generated/records";
import { checkUser, getStoredUser } from "@/backend/identity/currentUser";
import { getFileData, saveImgInS3, uploadFileInS3 } from "@/backend/storage/objects";

export const MAX_FILES = 5;

/** A file that the user has picked to send. */
export interface Upload {
  uri: string;
  name: string;
  type: string;
  isImage: boolean;
}

/** A slash in the name would file the document in another folder. */
const uploadKey = (user: string, time: number, name: string) =>
  `uploads/${user}/${time}_${name.replace(/\s+|[/\\]/g, "_")}`;

/** Stores the files one after the other and gives their references. Rejects at the first that fails. */
export async function storeUploads(uploads: Upload[], onProgress: (percentage: number) => void): Promise<S3Object[]> {
  const { sub, email } = await getStoredUser();
  const files: S3Object[] = [];
  for (const { uri, name, type, isImage } of uploads) {
    const content = await getFileData(uri);
    onProgress(Math.round((files.length / uploads.length) * 100));
    await checkUser(email);
    const key = uploadKey(sub, Date.now(), name);
    // The reviewers' tools know both forms of reference that these two give.
    const file = isImage
      ? await saveImgInS3(content, key)
      : await uploadFileInS3(content, key, { contentType: type, cacheControl: "max-age=86400" });
    // The log leaves out what stands between these quotes.
    if (!file) throw new Error(`Failed to upload “${name}”`);
    files.push(file);
  }
  return files;
}
