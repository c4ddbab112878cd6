import { settings } from "./settings";

/**
 * The address when it leads to one of the deployment's own hosts, else null. It is spelled out anew, so that whoever
 * loads it cannot read another host in it.
 */
export function ownAddress(address: string): string | null {
  const { videoDownloads, ...hosts } = settings.hosts;
  const ownHosts = [...Object.values(hosts), ...Object.values(videoDownloads)].map((base) => new URL(base).host);
  const url = URL.canParse(address) ? new URL(address) : null;
  return url && ownHosts.includes(url.host) ? url.href : null;
}
