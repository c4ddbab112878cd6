import type { FlashCardFacesFragment } from "../generated/types";
import { type StorageReference, type StoredImage, withImageUrl } from "./addresses";

export interface CatalogPictures {
  feed_mobile_img: StorageReference | null;
  banner_mobile_img?: StorageReference | null;
}

export type WithCatalogImages<Item> = Omit<Item, keyof CatalogPictures> & {
  feed_mobile_img: StoredImage | null;
  banner_mobile_img: StoredImage | null;
};

/** The catalog items with the addresses of their feed and banner pictures. */
export function loadImages<Item extends CatalogPictures>(items: readonly Item[]): WithCatalogImages<Item>[] {
  return items.map(({ feed_mobile_img, banner_mobile_img, ...item }) => ({
    ...item,
    feed_mobile_img: withImageUrl(feed_mobile_img),
    banner_mobile_img: withImageUrl(banner_mobile_img),
  }));
}

export type FlashCard = Omit<FlashCardFacesFragment, "frontImg" | "backImg"> & {
  frontImg: StoredImage | null;
  backImg: StoredImage | null;
};

/** The cards of an item's or a note's `flashCards`, with their pictures' addresses. A deleted card is left out. */
export function getFlashCardImages(
  links: { items: readonly { flashCard: FlashCardFacesFragment | null }[] } | null | undefined,
): FlashCard[] {
  return (links?.items ?? []).flatMap(({ flashCard: card }) =>
    card ? { ...card, frontImg: withImageUrl(card.frontImg), backImg: withImageUrl(card.backImg) } : [],
  );
}
