import { settings } from "@/backend/settings/settings";
import { getOptimizedCloudFrontImage } from "@/backend/storage/addresses";

const photo = (city: keyof typeof settings.mapPhotos) =>
  getOptimizedCloudFrontImage(settings.mapPhotos[city], { resize: { width: 400, height: 400, fit: "cover" } });

export const DEMO_DESCRIPTION =
  "La obesidad en México es un problema de salud pública grave, con altas tasas de prevalencia tanto en adultos como en niños.";

/** Doctors read these figures as facts, so each is a published one and says what it measures and where it is from. */
const SOURCE = "(dato nacional, ENSANUT 2018)";

/** What a map without points of its own shows. The default picture is drawn around these places. */
export const DEMO_POINTS = [
  {
    id: "fallback-1",
    label: "Ciudad de México",
    x: 47,
    y: 58,
    image: photo("mexicoCity"),
    description: "En la capital, como en el resto del país, la mayoría de los adultos tiene exceso de peso.",
    stats: `75.2 % de los adultos tiene sobrepeso u obesidad ${SOURCE}`,
  },
  {
    id: "fallback-2",
    label: "Monterrey",
    x: 48,
    y: 36,
    image: photo("monterrey"),
    description: "En el norte del país la obesidad en adultos es más frecuente que en el promedio nacional.",
    stats: `36.1 % de los adultos vive con obesidad ${SOURCE}`,
  },
  {
    id: "fallback-3",
    label: "Guadalajara",
    x: 62,
    y: 68,
    image: photo("guadalajara"),
    description: "El exceso de peso en la edad escolar es más frecuente en las ciudades que en el campo.",
    stats: `35.6 % de los niños de 5 a 11 años tiene sobrepeso u obesidad ${SOURCE}`,
  },
];
