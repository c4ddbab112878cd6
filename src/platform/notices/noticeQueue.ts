import { createQueue } from "../createQueue";

export type Notice = { title: string; body: string; onPress?: () => void };

/** What a phone would show as a banner of its own, drawn in the page. */
export const noticeQueue = createQueue<Notice>();

export const showNotice = noticeQueue.add;
