/*
 * Builds the video items of the catalogue and the chapters and flash cards attached to a product.
 * `addSurgery`, `addTalk` and `addWebinar` share `videoItem`, which links the teachers, takes the
 * common fields from `productFields` and adds the video and its reading list. Each then stores the
 * result under its own record type, with `more` spread last so that a caller can override any
 * field.
 */
import type { NewRecords } from "../../../src/backend/generated/records";
import type { Cloud } from "../../cloud";
import { CLIP_SECONDS, type Clip } from "../../video/clips";
import { authorOf, type CatalogItem, linkTeachers, listing, specialtyOf } from "./catalogItem";
import { addJson, addVideo, picture, type Subject } from "./files";
import { link, list, paragraph } from "./richText";

/** An invented reading list for an item's `reference`. */
export function addReferences(cloud: Cloud, item: CatalogItem) {
  // The pattern drops a leading `Dr. ` or `Dra. ` from the author, so the citation has the bare
  // name. The path comes from the item's id, so calling again for one item addresses the same
  // file.
  return addJson(cloud, `${item.id}/referencias.json`, [
    list("numbered", [
      `${authorOf(item).replace(/^Dra?\. /, "")}. ${item.title}. Cuadernos Clínicos Ozmi. 2025;12(3):141-9.`,
      `Comité académico de Ozmi. Manual de ${specialtyOf(item).toLowerCase()}. 3.ª ed. Ciudad de México; 2024.`,
    ]),
    paragraph("Más lecturas en la ", link("biblioteca de Ozmi", `${cloud.settings.hosts.site}/inicio/`), "."),
  ]);
}

export function productFields(cloud: Cloud, item: CatalogItem, type: string) {
  // Two pictures fill four fields: the mobile and phone images share the banner, the two desktop
  // ones the wide picture.
  const banner = picture(cloud, item.id, item.subject, "banner");
  const wide = picture(cloud, item.id, item.subject, "wide");
  return {
    ...listing(cloud, item),
    id: item.id,
    type,
    desc: item.description,
    doctor: authorOf(item),
    banner_mobile_img: banner,
    phone_img: banner,
    banner_desktop_img: wide,
    desktop_img: wide,
  };
}

function videoItem(cloud: Cloud, item: CatalogItem, type: string, clip: Clip) {
  linkTeachers(cloud, item, type);
  return {
    ...productFields(cloud, item, type),
    version: 1,
    duration: CLIP_SECONDS[clip],
    videoID: addVideo(cloud, clip, item.id),
    reference: addReferences(cloud, item),
  };
}

export function addSurgery(cloud: Cloud, item: CatalogItem, more?: Partial<NewRecords["Surgery"]>) {
  return cloud.records.put("Surgery", { ...videoItem(cloud, item, "Surgery", "surgery"), isFree: 0, ...more });
}

export function addTalk(cloud: Cloud, item: CatalogItem, more?: Partial<NewRecords["Talk"]>) {
  return cloud.records.put("Talk", {
    ...videoItem(cloud, item, "Talk", "lecture"),
    subtitle: specialtyOf(item),
    ...more,
  });
}

/**
 * Webinars are stored as `Product` records, marked by their `type` of `Webinar`.
 */
export function addWebinar(cloud: Cloud, item: CatalogItem, more?: Partial<NewRecords["Product"]>) {
  return cloud.records.put("Product", {
    ...videoItem(cloud, item, "Webinar", "lecture"),
    subtitle: specialtyOf(item),
    ...more,
  });
}

export interface Owner {
  productID: string;
  productType: string;
}

/** Each chapter lasts until the next one starts, and the last until `end`. */
export function addChapters(cloud: Cloud, owner: Owner, chapters: [start: number, name: string][], end: number) {
  // Chapters have to come in ascending order, as nothing here sorts them. With starts 0 and 8, the
  // first ends at 8; the second has no successor, so `??` gives it `end`.
  for (const [position, [startTime, name]] of chapters.entries()) {
    cloud.records.put("ChapterModel", {
      ...owner,
      position,
      name,
      startTime,
      endTime: chapters[position + 1]?.[0] ?? end,
    });
  }
}

export interface FlashCardRow {
  front: string;
  back: string;
  hidden?: string;
  frontPicture?: Subject;
  backPicture?: Subject;
}

export function addFlashCards(cloud: Cloud, owner: Owner, cards: FlashCardRow[]) {
  for (const [position, { front, back, hidden, frontPicture, backPicture }] of cards.entries()) {
    // Ids count from 1 while `position` counts from 0: the first card of product `p` is `p-f1` at
    // position 0.
    const id = `${owner.productID}-f${position + 1}`;
    cloud.records.put("FlashCard", {
      id,
      frontText: front,
      backText: back,
      hiddenText: hidden,
      frontImg: frontPicture && picture(cloud, `${id}/frente`, frontPicture, "wide"),
      backImg: backPicture && picture(cloud, `${id}/reverso`, backPicture, "wide"),
    });
    cloud.records.put("FlashCardProduct", { ...owner, flashCardID: id, position });
  }
}
