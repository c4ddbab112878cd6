/*
 * Maps each legal page to its path and opens it either on the product site, as an external link,
 * or on the legal site, in the in-app browser.
 */
import { settings } from "@/backend/settings/settings";
import { openExternalLink, openInAppBrowser } from "@/platform/links";

export const LEGAL_PAGES = { terms: "/terminos-y-condiciones", privacy: "/aviso-de-privacidad" } as const;

export type LegalPage = keyof typeof LEGAL_PAGES;

export const openOnProductSite = (page: LegalPage) => openExternalLink(settings.hosts.site + LEGAL_PAGES[page]);

export const openOnLegalSite = (page: LegalPage) => openInAppBrowser(settings.hosts.legalSite + LEGAL_PAGES[page]);
