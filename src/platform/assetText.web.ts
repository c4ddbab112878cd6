/*
 * Fetches the text of a shipped file.
 */
import { Asset } from "expo-asset";
import type * as Phone from "./assetText";

export const readAssetText: typeof Phone.readAssetText = async (asset) => {
  const response = await fetch(Asset.fromModule(asset).uri);
  // `fetch` resolves even on a 404, whose body would otherwise pass for the asset's text.
  if (!response.ok) throw new Error(`The asset was answered with ${response.status}`);
  return response.text();
};
