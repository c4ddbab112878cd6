import { getHouse, listHouses } from "../generated/operations/gamification";
import { getClient } from "../graphql/client";
import type { House } from "./profileRecords";

/** Null when there is no such house or the read fails. */
export async function getHouseData(id: string): Promise<House | null> {
  try {
    return (await getClient().graphql({ query: getHouse, variables: { id } })).data.getHouse;
  } catch {
    return null;
  }
}

/** Null when the read fails. */
export async function listHousesData(): Promise<Pick<House, "id" | "name">[] | null> {
  try {
    return (await getClient().graphql({ query: listHouses, variables: {} })).data.listHouses.items;
  } catch {
    return null;
  }
}
