/*
 * Holds the labels, icons and empty-state texts of the studio's tabs, together with the job each
 * one starts.
 */
import type { IconName } from "../Icon";
import type { JobKind } from "./state/jobRules";
import type { StudioTab } from "./state/TalyxStudioContext";

/**
 * The job ties a tab to the kind used in the job state, where the names differ: the podcasts tab
 * runs "podcast".
 */
type Tab = { label: string; icon: IconName; job: JobKind; action: string; emptyTitle: string; emptyText: string };

export const TAB_ORDER: StudioTab[] = ["podcasts", "flashcards", "infographics"];

/**
 * Being a Record over the tab type, this fails to compile if a tab lacks its entry.
 */
export const TABS: Record<StudioTab, Tab> = {
  podcasts: {
    label: "Podcasts",
    icon: "podcast",
    job: "podcast",
    action: "Generar podcast",
    emptyTitle: "Sin podcasts",
    emptyText: "Genera un podcast a partir de tus fuentes seleccionadas.",
  },
  flashcards: {
    label: "Flashcards",
    icon: "cards-outline",
    job: "flashcards",
    action: "Generar flashcards",
    emptyTitle: "Sin flashcards",
    emptyText: "Genera tarjetas de estudio con el material que subiste.",
  },
  infographics: {
    label: "Infografías",
    icon: "image-text",
    job: "infographic",
    action: "Generar infografía",
    emptyTitle: "Sin infografías",
    emptyText: "Genera piezas visuales a partir del contexto seleccionado.",
  },
};
