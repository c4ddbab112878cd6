/*
 * Stores the sample organisations and languages, and builds the sponsor text that other samples
 * can attach. An organisation is a Client and a Group, and the Client comes first because the
 * Group refers to it by mail. The sponsor link isn't stored here; it takes its host from the
 * cloud's settings.
 */
import type { Cloud } from "../cloud";
import { file } from "./builders/files";
import { slug } from "./builders/slug";

const ORGANISATIONS: [name: string, phrase: string, colour: string][] = [
  ["Hospital General del Valle", "Enseñar también es cuidar", "#075a92"],
  ["Instituto Cardiovascular del Altiplano", "Ciencia en cada latido", "#86174c"],
  ["Sociedad Andina de Cirugía Endoscópica", "Menos invasión, más precisión", "#0b6447"],
];

export function addOrganisations(cloud: Cloud) {
  for (const [name, phrase, backgroundColor] of ORGANISATIONS) {
    // The slug serves as the Group's id, the first part of the Client's mail and the folder of the
    // images, so renaming an organisation changes all three.
    const id = slug(name);
    const client = cloud.records.put("Client", { mail: `${id}@ozmi.example`, type: "Client" });
    // The slice drops the `#`, so `#075a92` gives `logo-075a92.webp`.
    const logo = file(cloud, `grupos/${id}/logo-${backgroundColor.slice(1)}.webp`);
    cloud.records.put("Group", {
      id,
      name,
      phrase,
      backgroundColor,
      fontColor: "#ffffff",
      type: "Group",
      status: 1,
      clientID: client.mail,
      logoImg: logo,
      smallLogoImg: logo,
      bannerImg: file(cloud, `grupos/${id}/lecture-wide.webp`),
    });
  }
}

export function addLanguages(cloud: Cloud) {
  cloud.records.put("Language", { id: "es", name: "Español" });
  cloud.records.put("Language", { id: "pt", name: "Português" });
}

/** For an `enterprise_link`; the app follows the text with "click aquí.". */
export const sponsorLink = (cloud: Cloud) => ({
  text: "Con el aval académico del Hospital General del Valle. Para conocer sus programas da",
  url: `${cloud.settings.hosts.site}/inicio/`,
});
