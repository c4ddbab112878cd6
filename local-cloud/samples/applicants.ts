/*
 * Adds a user with a complete profile for each entry of `applicants`, plus a progress record on
 * the featured diploma. The entry's key becomes the record's status, so renaming a key changes the
 * stored data.
 */
import type { Cloud } from "../cloud";
import { applicants } from "./accounts";
import { addProgress } from "./builders/activity";
import { file } from "./builders/files";
import { addUser, COMPLETE_PROFILE } from "./builders/users";
import { ids, pdfKeys } from "./ids";

export function addApplicants(cloud: Cloud, now: Date) {
  for (const [status, account] of Object.entries(applicants)) {
    addUser(cloud, now, account, COMPLETE_PROFILE);
    addProgress(cloud, {
      userId: account.email,
      productID: ids.diploma.featured,
      productType: "Master",
      status,
      classID: ids.diploma.activeClass,
      files: status === "pending" ? [file(cloud, pdfKeys.onePage)] : undefined,
    });
  }
}
