/*
 * Builds a standalone HTML page with both sides of a card and sends it to print when the button is
 * pressed. A print that rejects is ignored, so the user sees no message from here.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import type { FlashCard } from "@/backend/storage/recordImages";
import { ignore } from "@/lib/errors";
import { escapeHtml } from "@/lib/html";
import { printHtml } from "@/platform/print";
import { colors } from "@/ui/theme/colors";
import { CardAction } from "./CardAction";

/**
 * Two equal columns put front and back side by side. `pre-wrap` keeps the line breaks of the
 * card's text, and `anywhere` breaks words too long for a column.
 */
const STYLE = `
  * { box-sizing: border-box; }
  body { display: grid; grid-template-columns: 1fr 1fr; justify-items: center; margin: 0; padding: 24px 0;
    font-family: "Helvetica Neue", Helvetica, Arial, sans-serif; text-align: center; overflow-wrap: anywhere; }
  section { width: 50%; min-height: 300px; padding: 16px; border: 1px solid #eee; border-radius: 12px; background: white;
    box-shadow: 0 4px 12px rgba(0, 0, 0, 0.15); }
  small { display: block; margin-bottom: 12px; color: grey; }
  img { width: 100%; }
  p { white-space: pre-wrap; }`;

type Props = { flashCard: FlashCard; index: number; length: number };

function printedCard({ flashCard, index, length }: Props): string {
  // `name` goes into the markup unescaped, so it must stay a literal such as those below.
  const face = (text: string | null, image: FlashCard["frontImg"], name: string) => {
    const picture = image ? `<img src="${escapeHtml(image.url)}" alt="${name}">` : "";
    // Index 2 of 12 prints as 3/12. Escaping keeps a `<` in the text a character instead of a tag.
    return `<section><small>${index + 1}/${length}</small>${picture}<p>${escapeHtml(text ?? "")}</p></section>`;
  };
  return `<!DOCTYPE html>
<html lang="es">
  <head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><style>${STYLE}</style></head>
  <body>
    ${face(flashCard.frontText, flashCard.frontImg, "Anverso")}
    ${face(flashCard.backText, flashCard.backImg, "Reverso")}
  </body>
</html>`;
}

export function FlashCardPrinter(props: Props) {
  return (
    <CardAction label="Imprimir flashcard" onPress={() => printHtml(printedCard(props)).catch(ignore)}>
      <Ionicons name="print-outline" size={19} color={colors.black} />
    </CardAction>
  );
}
