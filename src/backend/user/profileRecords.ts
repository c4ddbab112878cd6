import type { StoredImage } from "../storage/addresses";

export interface Interest {
  userTagId: string;
  id: string;
  name: string;
  label: string;
  value: string;
}
export type House = { id: string; name: string | null };
export type Medal = { id: string; name: string | null; img: StoredImage | null; haveMedal: boolean };
export type UserStats = { finishedTotalContent: number | null };
