import type { NoteContent } from "@/backend/notes/noteContent";
import type { FlashCard } from "@/backend/storage/recordImages";

const append = (text: string, block: string) => (text ? `${text}\n\n${block}` : block);

/** A note with a card written into it: the front as a key idea, the back in the body, the hidden text in the summary. */
export function withFlashCard(content: NoteContent, card: FlashCard, number: number): NoteContent {
  const frontImg = card.frontImg && { url: card.frontImg.url, name: `F${number}_Img_1` };
  const backImg = card.backImg && { url: card.backImg.url, name: `F${number}_Img_2` };
  const pictures = { ...(frontImg && { frontImg }), ...(backImg && { backImg }) };
  const face = (text: string | null, image: { name: string } | null) =>
    (text ?? "") + (image ? ` (${image.name})` : "");
  const heading = `Flashcard ${number}:`;
  return {
    title: content.title,
    keyIdeas: [...content.keyIdeas, { value: `${heading} ${face(card.frontText, frontImg)}` }],
    body: append(content.body, `${heading}\n${face(card.backText, backImg)}`),
    summary: append(content.summary, `${heading}\n${card.hiddenText ?? ""}`),
    images: frontImg || backImg ? { ...content.images, [card.id]: pictures } : content.images,
  };
}

export function hasFlashCard(content: NoteContent, card: FlashCard, number: number): boolean {
  const line = withFlashCard(content, card, number).keyIdeas.at(-1)?.value;
  return content.keyIdeas.some(({ value }) => value === line);
}
