import { getHouseData, listHousesData } from "@/backend/user/houses";
import type { House } from "@/backend/user/profileRecords";
import { updateUserData_ } from "@/backend/user/profileUpdates";
import { pickRandom } from "@/lib/random";

/** The house, once it is stored as the user's. Null for a guest, when there is none to load or the write fails. */
export async function assignHouse(mail: string | null, id: string | undefined): Promise<House | null> {
  const house = mail && id ? await getHouseData(id) : null;
  return mail && house && (await updateUserData_({ mail, houseID: house.id })) ? house : null;
}

export async function giveRandomHouse(mail: string | null): Promise<House | null> {
  return assignHouse(mail, pickRandom((await listHousesData()) ?? [])?.id);
}
