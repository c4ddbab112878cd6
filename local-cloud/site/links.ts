import type { Cloud } from "../cloud";

/** A page with this title, to stand for anything outside the product: a paper, a sponsor, a meeting room. */
export function outsideLink({ settings }: Pick<Cloud, "settings">, title: string): string {
  return `${settings.hosts.site}/enlace/${encodeURIComponent(title)}`;
}
