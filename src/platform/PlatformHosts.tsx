import { DialogHost } from "./dialogHost/DialogHost";

/** Draws what the system cannot. Mounted once at the root, inside the safe-area provider. */
export function PlatformHosts() {
  return <DialogHost />;
}
