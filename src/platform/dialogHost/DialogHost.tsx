import { useStore } from "@/lib/store";
import { DialogView } from "./DialogView";
import { waitingDialogs } from "./waitingDialogs";

/** Shows the waiting dialogs one at a time, oldest first. */
export function DialogHost() {
  const [first] = useStore(waitingDialogs);
  if (!first) return null;
  return <DialogView key={first.id} dialog={first.item} close={() => waitingDialogs.remove(first.id)} />;
}
