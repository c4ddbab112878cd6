import { updateUser } from "../generated/operations/standard";
import type { UpdateUserInput } from "../generated/types";
import { getClient } from "../graphql/client";
import { EDITABLE_ATTRIBUTES, type EditableAttribute, getUserEmail, setUserAttribute } from "../identity/currentUser";

// None of these touches the session: the screen hands its changed form to `validateUserData`.

type TextField =
  "gender" | "country" | "academic_grade" | "study_area" | "institute" | "professionalLicense" | "about" | "phone";

/**
 * Writes fields of the user's record, and tells whether they were stored. Work that began earlier gives the `mail` of
 * whoever began it.
 */
export async function updateMultipleUserAttributes(fields: Partial<UpdateUserInput>): Promise<boolean> {
  try {
    const input = { ...fields, mail: fields.mail ?? (await getUserEmail()) };
    await getClient().graphql({ query: updateUser, variables: { input } });
    return true;
  } catch {
    return false;
  }
}

/** @alias */
export const updateUserData_ = updateMultipleUserAttributes;

/** Writes one field where it lives, in the identity service or in the record, and tells whether it was stored. */
export async function updateUserData(field: EditableAttribute | TextField, value: string): Promise<boolean> {
  const attribute = EDITABLE_ATTRIBUTES.find((name) => name === field);
  if (!attribute) return updateMultipleUserAttributes({ [field]: value });
  try {
    await setUserAttribute(attribute, value);
    return true;
  } catch {
    return false;
  }
}
