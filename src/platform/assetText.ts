import { Asset } from "expo-asset";
import { disk } from "./files/disk";

/** The text of a file that ships with the app. */
export async function readAssetText(asset: number): Promise<string> {
  const { localUri } = await Asset.fromModule(asset).downloadAsync();
  if (!localUri) throw new Error("The asset could not be unpacked");
  return disk.readText(localUri);
}
