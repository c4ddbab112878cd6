import { updateMultipleUserAttributes } from "./profileUpdates";

/** Stores that the signed-in user accepted the privacy notice. False when that could not be written. */
export function recordPrivacyAcceptance(now: Date): Promise<boolean> {
  return updateMultipleUserAttributes({ acceptPrivacyPolicy: 1, acceptPrivacyPolicyDate: now.toISOString() });
}
