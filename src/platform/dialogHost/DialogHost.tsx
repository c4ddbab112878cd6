import { useQueue } from "../createQueue";
import { DialogView } from "./DialogView";
import { dialogQueue } from "./dialogQueue";

/** Shows the waiting dialogs one at a time, oldest first. */
export function DialogHost() {
  const [first] = useQueue(dialogQueue);
  if (!first) return null;
  return <DialogView key={first.id} dialog={first.item} close={() => dialogQueue.remove(first.id)} />;
}
