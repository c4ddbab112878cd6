/*
 * Holds everything the playlist editor shows and turns a press on save into one call of a saver.
 * Values, cover and entries start from the given playlist, or empty, and change locally until
 * then. Saving checks the title, then the profile, then hands all of it to the saver; messages
 * that come back are shown in an alert, and an empty list closes the editor.
 */
import { useState } from "react";
import { getOptimizedCloudFrontImage } from "@/backend/storage/addresses";
import { SIGN_IN } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { showAlert } from "@/platform/dialogs";
import { displayUri, readBytes } from "@/platform/files/fileSystem";
import { pickImage } from "@/platform/pickers";
import { useUser } from "@/session/UserContext";
import { useSingleRun } from "@/ui/useSingleRun";
import { type EditedPlaylist, formOf } from "./editedPlaylist";
import { creationSaver, editSaver, type FirstItem } from "./playlistSaver";

/** `photo` holds the bytes of a newly picked image; without it the stored cover stays. */
type Cover = { preview?: string; photo?: Uint8Array; invalid?: boolean };

function storedCover(key: string | undefined): Cover {
  return key
    ? { preview: getOptimizedCloudFrontImage(key, { resize: { width: 300, height: 300, fit: "cover" } }) }
    : {};
}

/** Null when the user cancels. */
async function pickCover(): Promise<Cover | null> {
  // A cancelled pick passes its null through. Otherwise the bytes are read right away, so an
  // unreadable image shows up here and not during saving.
  const image = await pickImage({ quality: 1, crop: "square" });
  return image && { preview: displayUri(image.uri), photo: await readBytes(image.uri) };
}

/** The editor's state. Nothing reaches the backend before `save`, and after a failed one everything typed is kept. */
export function usePlaylistForm(playlist: EditedPlaylist | null, item: FirstItem | null) {
  const navigate = useNavigate();
  const { profileStatus } = useUser();
  // One saver lives as long as the form, since it remembers between attempts: the id of a new
  // playlist, or what an edit has already stored. Building one per save could create a second
  // playlist after a lost answer.
  const [store] = useState(() => (playlist ? editSaver(playlist) : creationSaver(item)));
  const [values, setValues] = useState(playlist ? formOf(playlist) : { title: "", description: "", isPublic: false });
  const [cover, setCover] = useState(() => storedCover(playlist?.thumbnail_img?.key));
  const [entries, setEntries] = useState(playlist?.products.items ?? []);
  const [submitted, setSubmitted] = useState(false);
  // A title of blanks counts as missing. The message waits for the first save attempt and goes
  // away as soon as a real title is typed.
  const untitled = values.title.trim() === "";

  const picking = useSingleRun(async () => {
    // A failure keeps the present cover and only adds the error, while a cancelled pick changes
    // nothing. The next successful pick replaces the whole object and with it the error.
    const picked = await pickCover().catch(() => ({ ...cover, invalid: true }));
    if (picked) setCover(picked);
  });

  const saving = useSingleRun(async () => {
    setSubmitted(true);
    // Checked before the profile, so an untitled form shows its error instead of leading to the
    // sign-in.
    if (untitled) return;
    if (profileStatus === "none") return void navigate.open(SIGN_IN);
    const errors = await store({ ...values, photo: cover.photo }, entries);
    if (errors.length > 0) showAlert("Error", errors.join("\n"));
    else navigate.close();
  });

  return {
    values,
    change: (changed: Partial<typeof values>) => setValues((current) => ({ ...current, ...changed })),
    errors: {
      title: submitted && untitled && { message: "Campo requerido" },
      photo: cover.invalid && { message: "Imagen no válida." },
    },
    preview: cover.preview,
    picking: picking.busy,
    handleImageChange: picking.run,
    removeImage: () => setCover({}),
    entries,
    setEntries,
    saving: saving.busy,
    save: saving.run,
  };
}

export type PlaylistFormState = ReturnType<typeof usePlaylistForm>;
