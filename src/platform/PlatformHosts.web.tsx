/*
 * Mounts the dialog host and, in a browser, the notice host beside it.
 */
import { DialogHost } from "./dialogHost/DialogHost";
import { NoticeHost } from "./notices/NoticeHost";
import type * as Phone from "./PlatformHosts";

export const PlatformHosts: typeof Phone.PlatformHosts = () => (
  <>
    <DialogHost />
    <NoticeHost />
  </>
);
