import { getUserEmail } from "@/backend/identity/currentUser";
import { fetchNotebooksFromDynamo } from "@/backend/notebooks/notebookRecords";
import { followSignIn } from "@/features/ai/notebooks/asker";
import { createNotebook, type Notebook } from "@/features/ai/notebooks/notebook";

/** One of the signed-in user's notebooks, as after a start of the app. */
export async function listedNotebook(id: string): Promise<Notebook> {
  const email = await getUserEmail();
  const record = (await fetchNotebooksFromDynamo(email)).find((listed) => listed.id === id);
  return createNotebook(followSignIn(email), id, record?._cloud);
}
