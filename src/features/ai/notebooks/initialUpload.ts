import { warnAs } from "@/lib/log";
import { keyValueStore } from "@/platform/keyValueStore";
import { allSlots } from "./allSlots";
import type { Owner } from "./asker";
import type { Notebook } from "./notebook";

const UPLOADED = "ozmi_cloud_migrated";

/** Copies what the device holds to the cloud, once after each start or sign-in: it makes up for writes that failed. */
export async function uploadOnce(notebooks: Notebook[], signIn: Owner): Promise<void> {
  if ((await keyValueStore.getItem(UPLOADED)) === "1") return;
  for (const slot of notebooks.flatMap(allSlots)) {
    if (signIn.isGone()) return;
    await slot.upload();
  }
  if (!signIn.isGone()) await keyValueStore.setItem(UPLOADED, "1");
}

export function forgetUpload(): void {
  keyValueStore.removeItem(UPLOADED).catch(warnAs("[notebooks] the mark of the first upload could not be erased"));
}
