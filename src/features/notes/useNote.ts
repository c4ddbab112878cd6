import { useEffect } from "react";
import { beforeSignOut } from "@/backend/identity/lastSaves";
import { useScreenOwner } from "@/session/screenOwner";
import { type NoteItem, noteKey } from "./noteKeeper";
import { createNoteStore, type NoteStore } from "./noteStore";

/** They outlive their screens, so that a text which could not be sent is still there when the note is opened again. */
const stores = new Map<string, NoteStore>();

beforeSignOut(() => Promise.allSettled([...stores.values()].map((store) => store.save({ onlyEdits: true }))));

function storeOf(email: string, item: NoteItem): NoteStore {
  const key = noteKey(email, item);
  const store = stores.get(key) ?? createNoteStore(email, item);
  stores.set(key, store);
  return store;
}

/** The note of the screen's owner on an item, read anew for each screen that asks. Without an item nothing is read. */
export function useNote(item: NoteItem): NoteStore {
  const store = storeOf(useScreenOwner() ?? "", item);
  const hasItem = item.productID !== "";
  useEffect(() => {
    if (hasItem) void store.load();
  }, [store, hasItem]);
  return store;
}
