import type { S3Object } from "../generated/records";
import { getStoredUser } from "../identity/currentUser";
import { getFileData, saveImgInS3 } from "../storage/objects";
import { updateMultipleUserAttributes } from "./profileUpdates";

/** Uploads a picked picture and makes it the user's photo. Any failure rejects, and leaves the record as it was. */
export async function saveAvatar(uri: string): Promise<S3Object> {
  const { sub } = await getStoredUser();
  // A new key each time, so that no cache shows the old picture. The bytes are not converted to suit the name.
  const photo = await saveImgInS3(await getFileData(uri), `users/${sub}/profile/avatar_${Date.now()}.webp`);
  if (!photo) throw new Error("The picture was not uploaded");
  if (!(await updateMultipleUserAttributes({ photo }))) throw new Error("The user's record was not updated");
  return photo;
}
