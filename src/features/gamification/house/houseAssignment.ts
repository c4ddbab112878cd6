import { getHouseData, listHousesData } from "@/backend/user/houses";
import type { House } from "@/backend/user/profileRecords";
import { updateUserData_ } from "@/backend/user/profileUpdates";
import { pickRandom } from "@/lib/random";

/** The house, once it is stored as the user's. Null when there is none to load or the write fails. */
export async function assignHouse(id: string | undefined): Promise<House | null> {
  const house = id ? await getHouseData(id) : null;
  return house && (await updateUserData_({ houseID: house.id })) ? house : null;
}

export async function giveRandomHouse(): Promise<House | null> {
  return assignHouse(pickRandom((await listHousesData()) ?? [])?.id);
}
