import { recordOf, textOf } from "@/lib/looseValues";

/** The JSON files of a notebook's cloud copy. Slot "chat" is the file "chat.json" and the record's field `chatData`. */
export const CONTENT_SLOTS = [
  "chat",
  "documents",
  "flashcards",
  "infographics",
  "podcasts",
  "virtualPatient",
  "selectedDocs",
] as const;

export type ContentSlot = (typeof CONTENT_SLOTS)[number];

export const recordField = (slot: ContentSlot) => `${slot}Data` as const;

/** The part of a notebook's record that says where its slots are stored. */
export type SlotReferences = { [Field in ReturnType<typeof recordField>]?: { key: string } | null };

export const DEFAULT_SLOT_CONTENT: Record<ContentSlot, unknown> = {
  chat: { messages: [], history: [], messageData: {} },
  documents: [],
  flashcards: [],
  infographics: [],
  podcasts: [],
  virtualPatient: { currentSession: null, savedCases: [] },
  selectedDocs: { selectedIds: [], useAll: false },
};

/** Whether a file holds its slot's items. In a damaged one they would pass for deleted. */
export function isSlotContent(slot: ContentSlot, json: unknown): boolean {
  const content = DEFAULT_SLOT_CONTENT[slot];
  if (Array.isArray(content)) return Array.isArray(json);
  const members = recordOf(json);
  return Object.entries(recordOf(content)).some(([name, list]) => Array.isArray(list) && Array.isArray(members[name]));
}

export function readSlotReferences(value: unknown): SlotReferences {
  const references: SlotReferences = {};
  for (const field of CONTENT_SLOTS.map(recordField)) {
    const key = textOf(recordOf(recordOf(value)[field]).key);
    if (key) references[field] = { key };
  }
  return references;
}

export function itemId(item: unknown): string | null {
  const { id, infographicId, setId } = recordOf(item);
  return textOf(id) || textOf(infographicId) || textOf(setId);
}
