import { useState } from "react";
import { includesTag, updateUserInterests } from "@/backend/user/interests";
import type { InterestTag } from "@/backend/user/profileRecords";
import { useUser } from "./UserContext";
import { useProfileChange } from "./useProfileChange";

const sortedNames = (tags: readonly InterestTag[]) =>
  tags
    .map(({ name }) => name)
    .sort()
    .join(",");

/**
 * A choice of interests, which follows the stored ones until the user changes it. Only her changes are saved: another
 * device may have written the rest.
 */
export function useInterestChoice() {
  const { email, user } = useUser();
  const changeProfile = useProfileChange();
  const stored = user.data.interests.value;
  const [base, setBase] = useState<readonly InterestTag[]>(stored);
  const [chosen, setChosen] = useState(base);
  const changed = sortedNames(chosen) !== sortedNames(base);

  if (base !== stored && !changed) {
    setBase(stored);
    setChosen(stored);
  }

  /** Tells whether all of it was stored. What was not can be saved again. */
  async function save(): Promise<boolean> {
    if (!email) return false;
    const wanted = [
      ...stored.filter((tag) => includesTag(chosen, tag) || !includesTag(base, tag)),
      ...chosen.filter((tag) => !includesTag(base, tag) && !includesTag(stored, tag)),
    ];
    const interests = await updateUserInterests(email, wanted, stored);
    changeProfile(() => ({ interests }));
    return sortedNames(interests) === sortedNames(wanted);
  }

  return { chosen, setChosen, changed, save };
}
