import { createEntryList } from "../createEntryList";

export type Notice = { title: string; body: string; onPress?: () => void };

/** What a phone would show as a banner of its own, drawn in the page. */
export const shownNotices = createEntryList<Notice>();

export const showNotice = shownNotices.add;
