/*
 * Serves a local podcast API: a token route, a list of episodes per show, and a web page for each
 * episode. The list and the page both derive from `episodesOf`, so ids, titles and pictures match
 * between them. Nothing is stored; episodes are worked out anew for each request, with dates
 * counted back from today.
 */
import { randomUUID } from "node:crypto";
import { DAY_MS } from "../../src/lib/time";
import type { Cloud } from "../cloud";
import { type Routes, routesAt } from "../http";
import { imageAddress } from "../images/address";
import { serveOperation } from "../operation";
import { notFoundPage, pageResponse } from "../site/page";
import { plainWords } from "../text";
import { SHOWS } from "./shows";

/**
 * Largest first: the episode page takes the first image.
 */
const IMAGE_SIDES = [640, 300, 64];

const apiError = (status: number, message: string) => Response.json({ error: { status, message } }, { status });

function episodesOf(cloud: Cloud, showIndex: number) {
  return (SHOWS[showIndex]?.episodes ?? []).map(([name, description], index) => {
    // The show's index and the padded episode index make the id unique and repeatable: show 1,
    // episode 3 becomes "LocalEpisode1000000003".
    const id = `LocalEpisode${showIndex}${String(index).padStart(9, "0")}`;
    const key = `podcasts/${plainWords(name).join("-")}-square.webp`;
    // Each show keeps its own rhythm, so that their dates interleave and now and then coincide.
    const daysAgo = 1 + showIndex * 2 + index * (7 - showIndex);
    // Show 0 falls 1, 8 and 15 days back and show 1 falls 3, 9 and 15, so both share day 15.
    // Durations depend only on text lengths: a name of 10 characters gives 18 + 70 % 37 = 51
    // minutes, and the description adds up to 59 seconds.
    return {
      id,
      name,
      description,
      duration_ms: (18 + ((name.length * 7) % 37)) * 60_000 + (description.length % 60) * 1000,
      release_date: new Date(Date.now() - daysAgo * DAY_MS).toISOString().slice(0, 10),
      images: IMAGE_SIDES.map((side) => {
        const size = { width: side, height: side };
        return { ...size, url: imageAddress(cloud, key, { resize: { ...size, fit: "cover" } }) };
      }),
      external_urls: { spotify: `${cloud.settings.podcasts.apiHost}/episode/${id}` },
    };
  });
}

export function podcastRoutes(cloud: Cloud): Routes {
  const { apiHost, clientId, clientSecret, showIds } = cloud.settings.podcasts;
  // Made once per call of `podcastRoutes` and shared by both API routes, so tokens from an earlier
  // call are refused.
  const accessToken = randomUUID();
  const routes = routesAt(apiHost);

  routes.post("/api/token", (c) =>
    serveOperation(cloud, c, { name: "podcasts.token" }, async () => {
      if (c.req.header("authorization") !== `Basic ${btoa(`${clientId}:${clientSecret}`)}`) {
        return c.json({ error: "invalid_client", error_description: "Invalid client" }, 400);
      }
      if (new URLSearchParams(await c.req.text()).get("grant_type") !== "client_credentials") {
        return c.json({ error: "unsupported_grant_type" }, 400);
      }
      return c.json({ access_token: accessToken, token_type: "Bearer", expires_in: 3600 });
    }),
  );

  routes.get("/v1/shows/:id/episodes", (c) => {
    const key = c.req.param("id");
    // Gives refusals from `serveOperation` the same JSON shape as this route's own errors.
    const refuse = ({ status = 500, message = "Server error" }) => apiError(status, message);
    return serveOperation(cloud, c, { name: "podcasts.episodes", key, body: c.req.query(), refuse }, () => {
      // The token is checked before the show, so a caller without one gets 401 even for an unknown
      // id.
      if (c.req.header("authorization") !== `Bearer ${accessToken}`) return apiError(401, "Invalid access token");
      if (!showIds.includes(key)) return apiError(404, "Resource not found");
      // The position in `showIds` selects the entry in `SHOWS`, so both lists must keep the same
      // order.
      const episodes = episodesOf(cloud, showIds.indexOf(key));
      const limit = Number(c.req.query("limit") ?? 20);
      // `total` counts the whole show, not just the episodes returned.
      return c.json({ items: episodes.slice(0, limit), limit, total: episodes.length });
    });
  });

  routes.get("/episode/:id", (c) => {
    // The id is not parsed; each show's episodes are rebuilt and compared until one matches.
    for (const [index, show] of SHOWS.entries()) {
      const episode = episodesOf(cloud, index).find(({ id }) => id === c.req.param("id"));
      if (!episode) continue;
      const { name: title, description, images } = episode;
      return pageResponse({ kicker: show.name, title, picture: images[0]?.url, content: [description] });
    }
    return notFoundPage();
  });

  return routes;
}
