import { setUpCloud } from "@testing/cloud";
import { settings } from "../settings/settings";
import { getSpotifyPodcast } from "./podcastEpisodes";

const cloud = setUpCloud();

const [SHOW = ""] = settings.podcasts.showIds;

test("a show gives its ten latest episodes", async () => {
  expect(await getSpotifyPodcast(SHOW)).toHaveLength(10);
  expect(await cloud.requests("podcasts.episodes")).toMatchObject([{ body: { market: "MX" } }]);
});

test("an episode takes its second picture, else the first, else none, and an unavailable one is left out", async () => {
  const episode = (...urls: string[]) => ({
    id: "e",
    name: "Guardia",
    external_urls: { spotify: "https://podcasts.example/e" },
    images: urls.map((url) => ({ url })),
  });
  await cloud.answer("podcasts.episodes", { items: [episode("big", "medium"), null, episode("only"), episode()] });
  expect((await getSpotifyPodcast(SHOW)).map(({ image }) => image)).toEqual(["medium", "only", ""]);
});

test("a refused token or a lost answer gives no episodes, but a refused list rejects", async () => {
  await cloud.answer("podcasts.token", { error: "invalid_client" }, { times: 1 });
  expect(await getSpotifyPodcast(SHOW)).toEqual([]);
  expect(await cloud.requests("podcasts.episodes")).toEqual([]);

  await cloud.cut("podcasts.episodes", { times: 1 });
  expect(await getSpotifyPodcast(SHOW)).toEqual([]);
  await expect(getSpotifyPodcast("unknown")).rejects.toThrow();
});
