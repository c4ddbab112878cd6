/**
 * The schema's standard documents that the app sends as they are. They are generated with their types into
 * `generated/operations/standard.ts`, so that the hundreds of others stay out of the bundle.
 */
export const STANDARD_DOCUMENTS = [
  "updateUser",
  "updateUserCourse",
  "createCertification",
  "updateCertification",
  "createUserProduct",
  "deleteUserProduct",
  "createUserTag",
  "deleteUserTag",
  "deletePlaylist",
  "tagsByStatus",
  "getFlashCard",
];
