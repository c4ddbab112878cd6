import classic from "@assets/images/icon.png";
import ozmisa from "@assets/images/icons/ozmi2.png";
import vorla from "@assets/images/icons/vorla.png";

export const APP_ICONS = [
  { id: "default", alternateName: null, label: "Clásico", thumbnail: classic },
  { id: "ozmi2", alternateName: "ozmi2", label: "Ozmisa", thumbnail: ozmisa },
  { id: "vorla", alternateName: "vorla", label: "Vorla", thumbnail: vorla },
] as const;

export type AppIconEntry = (typeof APP_ICONS)[number];
