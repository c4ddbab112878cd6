import { fromByteArray } from "base64-js";
import { z } from "zod";
import { ignore } from "@/lib/errors";
import { settings } from "../settings/settings";
import { statusError, traceFailure } from "../trace";

export interface PodcastEpisode {
  id: string;
  image: string;
  name: string;
  href: string;
  duration_ms: number;
  description: string;
  release_date: string;
}

const tokenReply = z.object({ access_token: z.string(), token_type: z.string() });

const episode = z.object({
  id: z.string(),
  name: z.string(),
  images: z.array(z.object({ url: z.string() })).catch([]),
  external_urls: z.object({ spotify: z.string() }),
  duration_ms: z.number().catch(0),
  description: z.string().catch(""),
  release_date: z.string().catch(""),
});

// The service lists an episode that is not available in the market as null.
const episodesReply = z.object({ items: z.array(episode.nullable().catch(null)) });

/** Undefined when there is no answer or it is not JSON. */
async function fetchJson(operation: string, address: string, request: RequestInit): Promise<unknown> {
  const trace = { service: "podcasts", operation } as const;
  try {
    const response = await fetch(address, request);
    if (response.ok) return await response.json();
    traceFailure(trace, statusError(response));
    return await response.json().catch(ignore);
  } catch (error) {
    traceFailure(trace, error);
    return undefined;
  }
}

async function fetchAuthorization(): Promise<string | null> {
  const { accountsHost, clientId, clientSecret } = settings.podcasts;
  const credentials = fromByteArray(new TextEncoder().encode(`${clientId}:${clientSecret}`));
  const reply = await fetchJson("token", `${accountsHost}/api/token`, {
    method: "POST",
    headers: { "Content-Type": "application/x-www-form-urlencoded", Authorization: `Basic ${credentials}` },
    body: "grant_type=client_credentials",
  });
  const token = tokenReply.safeParse(reply).data;
  return token ? `${token.token_type} ${token.access_token}` : null;
}

/** A show's ten latest episodes, or none when the service is out of reach. It rejects when the service refuses. */
export async function getSpotifyPodcast(showId: string): Promise<PodcastEpisode[]> {
  const authorization = await fetchAuthorization();
  if (!authorization) return [];

  const address = `${settings.podcasts.apiHost}/v1/shows/${showId}/episodes?limit=10&market=MX`;
  const reply = await fetchJson("episodes", address, {
    headers: { Accept: "application/json", "Content-Type": "application/json", Authorization: authorization },
  });
  if (reply === undefined) return [];

  return episodesReply.parse(reply).items.flatMap((item) => {
    if (!item) return [];
    const { images, external_urls, ...facts } = item;
    // The second picture is the one of medium size.
    return { ...facts, image: (images[1] ?? images[0])?.url ?? "", href: external_urls.spotify };
  });
}
