import { networkInterfaces } from "node:os";
import { join } from "node:path";

/** Where a developer's local cloud keeps its data. */
export const DATA_DIR = join(__dirname, "..", ".local-cloud");

/** The address at which a phone on the same network reaches this machine. */
export function lanAddress(): string {
  const addresses = Object.values(networkInterfaces()).flat();
  const found = addresses.find((entry) => entry?.family === "IPv4" && !entry.internal);
  if (!found) throw new Error("This machine is not on a network that a phone could share.");
  return found.address;
}
