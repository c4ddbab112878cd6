import type { S3Object } from "../generated/records";
import { getStoredUser } from "../identity/currentUser";
import { beforeSignOut } from "../identity/lastSaves";
import { getFileData, saveImgInS3 } from "../storage/objects";
import { updateMultipleUserAttributes } from "./profileUpdates";

async function storeAvatar(uri: string): Promise<S3Object> {
  const { sub, email: mail } = await getStoredUser();
  // A new key each time, so that no cache shows the old picture. The bytes are not converted to suit the name.
  const photo = await saveImgInS3(await getFileData(uri), `users/${sub}/profile/avatar_${Date.now()}.webp`);
  if (!photo) throw new Error("The picture was not uploaded");
  if (!(await updateMultipleUserAttributes({ mail, photo }))) throw new Error("The user's record was not updated");
  return photo;
}

/**
 * Uploads a picked picture and makes it the user's photo. Any failure rejects, and leaves the record as it was. A
 * sign-out waits for it a little.
 */
export function saveAvatar(uri: string): Promise<S3Object> {
  const saving = storeAvatar(uri);
  const ended = beforeSignOut(() => saving);
  saving.then(ended, ended);
  return saving;
}
