import { settings } from "@/backend/settings/settings";
import { getOptimizedCloudFrontImage } from "@/backend/storage/addresses";

const photo = (city: keyof typeof settings.mapPhotos) =>
  getOptimizedCloudFrontImage(settings.mapPhotos[city], { resize: { width: 400, height: 400, fit: "cover" } });

export const DEMO_DESCRIPTION =
  "La obesidad en México es un problema de salud pública grave, con altas tasas de prevalencia tanto en adultos como en niños.";

/** What a map without points of its own shows. The default picture is drawn around these places. */
export const DEMO_POINTS = [
  {
    id: "fallback-1",
    label: "Ciudad de México",
    x: 47,
    y: 58,
    image: photo("mexicoCity"),
    description: "Los traslados largos y el trabajo sedentario favorecen la obesidad en la capital.",
    stats: "Más del 30 % de los adultos vive con obesidad",
  },
  {
    id: "fallback-2",
    label: "Monterrey",
    x: 48,
    y: 36,
    image: photo("monterrey"),
    description: "Las ciudades del norte tienen algunas de las prevalencias de obesidad más altas del país.",
    stats: "Cerca del 40 % de los adultos vive con obesidad",
  },
  {
    id: "fallback-3",
    label: "Guadalajara",
    x: 62,
    y: 68,
    image: photo("guadalajara"),
    description: "El exceso de peso empieza cada vez más temprano, ya desde la edad escolar.",
    stats: "Más del 30 % de los escolares tiene exceso de peso",
  },
];
