/*
 * Joins the fixed copy of one program to the identifier that the settings hold for the current
 * backend environment. The same identifier serves as the address and as the folder of the picture.
 */
import { getBackendEnvName } from "@/backend/clientSetup/backendConfig";
import { settings } from "@/backend/settings/settings";

/** The program that the feeds promote, as `DiplomadoBanner` takes it. An unknown environment has none to open. */
export function featuredDiploma() {
  // A Map finds listed entries only, so a name such as "constructor" cannot reach an inherited
  // member.
  const mainDiplomado = new Map(Object.entries(settings.featuredDiploma)).get(getBackendEnvName()) ?? "";
  return {
    url: mainDiplomado,
    img: mainDiplomado && `diplomados/${mainDiplomado}/presentation.webp`,
    headerText: "Aprende con OZMI",
    title: "Diplomado en Liderazgo y Dirección en Enfermería",
    subtitle: "Liderar el cuidado, transformar los servicios de salud",
    description:
      "La enfermería ocupa una posición estratégica dentro de los sistemas de salud. Hoy más que nunca, los profesionales de enfermería están llamados no solo a brindar atención directa, sino a liderar, gestionar y dirigir servicios con una visión ética, estratégica y centrada en la calidad del cuidado.",
  };
}
