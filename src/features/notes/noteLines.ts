import type { NoteContent } from "@/backend/notes/noteContent";
import type { FlashCard } from "@/backend/storage/recordImages";

/** The user may have written on in the block's last line. */
function withBlock(text: string, block: string): string {
  if (text.includes(block)) return text;
  return text ? `${text}\n\n${block}` : block;
}

/**
 * A note with a card written into it: the front as a key idea, the back in the body, the hidden text in the summary.
 * Lines that stand there already stay single: an earlier try may have stored them and failed to link the card.
 */
export function withFlashCard(content: NoteContent, card: FlashCard, number: number): NoteContent {
  const frontImg = card.frontImg && { url: card.frontImg.url, name: `F${number}_Img_1` };
  const backImg = card.backImg && { url: card.backImg.url, name: `F${number}_Img_2` };
  const pictures = { ...(frontImg && { frontImg }), ...(backImg && { backImg }) };
  const face = (text: string | null, image: { name: string } | null) =>
    (text ?? "") + (image ? ` (${image.name})` : "");
  const heading = `Flashcard ${number}:`;
  const idea = `${heading} ${face(card.frontText, frontImg)}`;
  const hasIdea = content.keyIdeas.some(({ value }) => value === idea);
  return {
    title: content.title,
    keyIdeas: hasIdea ? content.keyIdeas : [...content.keyIdeas, { value: idea }],
    body: withBlock(content.body, `${heading}\n${face(card.backText, backImg)}`),
    summary: withBlock(content.summary, `${heading}\n${card.hiddenText ?? ""}`),
    images: frontImg || backImg ? { ...content.images, [card.id]: pictures } : content.images,
  };
}
