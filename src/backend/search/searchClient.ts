import { type LiteClient, liteClient } from "algoliasearch/lite";
import { getBackendEnvName } from "../clientSetup/backendConfig";
import { settings } from "../settings/settings";
import { traced } from "../trace";

/** The client's short time-outs count on further hosts to move on to. A single host has to be waited for. */
function singleHost(address: string): Parameters<typeof liteClient>[2] {
  return {
    hosts: [
      {
        url: address.replace(/^https?:\/\//, ""),
        protocol: address.startsWith("https:") ? "https" : "http",
        accept: "readWrite",
      },
    ],
    timeouts: { connect: 15_000, read: 15_000, write: 15_000 },
  };
}

function createClient(): LiteClient {
  const { applicationId, searchKey, host } = settings.search;
  const client = liteClient(applicationId, searchKey, host ? singleHost(host) : undefined);
  // Every method of the client sends through this.
  const send = client.transporter.request;
  client.transporter.request = (request, options) =>
    traced({ service: "search", operation: request.path, sent: request.data }, send(request, options));
  return client;
}

let client: LiteClient | undefined;

/** The one client of the search service, for `<InstantSearch>` and for related items. */
export function getSearchClient(): LiteClient {
  client ??= createClient();
  return client;
}

/** "articlesAndAllProducts" is the index that is searched; "allProducts" the one that related items come from. */
export function searchIndexName(index: "articlesAndAllProducts" | "allProducts"): string {
  return `${getBackendEnvName()}_${index}`;
}
