import {
  downloadData,
  type GetUrlWithPathInput,
  getUrl,
  type UploadDataWithPathInput,
  uploadData,
} from "aws-amplify/storage";
import { isRecord, parseJson } from "@/lib/json";
import { DAY_MS, withTimeLimit } from "@/lib/time";
import { readBytes } from "@/platform/files/fileSystem";
import { BackendConfig } from "../clientSetup/backendConfig";
import type { S3Object } from "../generated/records";
import { requireOk, type TracedRequest, traced, traceFailure } from "../trace";
import { publicPath, type StorageReference } from "./addresses";
import { whileMoving } from "./whileMoving";

const LOOK_LIMIT_MS = 10_000;

type Content = Uint8Array | string;

interface Headers {
  contentType: string;
  cacheControl?: string;
}

function storageReference(key: string): S3Object {
  return { bucket: BackendConfig.aws_user_files_s3_bucket, region: BackendConfig.aws_user_files_s3_bucket_region, key };
}

/** Only the key's first folder is logged. The rest can hold an e-mail address or the name of the user's file. */
function traceOf(verb: "get" | "put" | "sign", key: string): TracedRequest {
  const folder = key.slice(0, key.indexOf("/") + 1);
  return { service: "storage", operation: `${verb} ${folder.includes("@") ? "" : folder}…`, sent: key };
}

const isMissing = (error: unknown) => isRecord(error) && (error.name === "NoSuchKey" || error.name === "NotFound");

function upload(path: UploadDataWithPathInput["path"], data: Content, headers: Headers) {
  return whileMoving((onTaken) =>
    uploadData({ path, data, options: { ...headers, onProgress: (event) => onTaken(event.transferredBytes) } }),
  );
}

/** Stores an object in the public area and gives the reference for a record. A failure rejects. */
export async function uploadObject(key: string, data: Content, headers: Headers): Promise<S3Object> {
  await traced(traceOf("put", key), upload(publicPath(key), data, headers));
  return storageReference(key);
}

interface JsonObject {
  content: unknown;
  /** Another one, once the object has changed. */
  eTag?: string;
}

const contentOf = ({ content }: JsonObject) => content;

async function readObject(key: string, expected?: TracedRequest["expected"]): Promise<JsonObject> {
  // Most objects say nothing of caching, and a phone would then show and overwrite them as they were days ago.
  const options = { cacheControl: "no-cache" };
  const download = whileMoving((onProgress) =>
    downloadData({ path: publicPath(key), options: { ...options, onProgress: () => onProgress() } }),
  );
  const object = download.then(async ({ body, eTag }) => ({ content: parseJson(await body.text()) ?? null, eTag }));
  return traced({ ...traceOf("get", key), expected }, object);
}

const readIfThere = (key: string): Promise<JsonObject> =>
  readObject(key, isMissing).catch((error) => (isMissing(error) ? { content: null } : Promise.reject(error)));

/**
 * The parsed content of an object in the public area, or null when it does not exist or is not JSON. Any other failure
 * rejects, so that a caller about to overwrite it can tell "nothing stored" from "could not read".
 */
export const downloadJson = (key: string): Promise<unknown> => readIfThere(key).then(contentOf);

/**
 * Null when nothing can be learnt in time. This downloads a single byte, because a look that cannot be cut off would
 * hold up every later request: Android keeps only five open to a host.
 */
async function findETag(key: string): Promise<string | null> {
  const options = { cacheControl: "no-store", bytesRange: { start: 0, end: 0 } };
  const look = downloadData({ path: publicPath(key), options });
  const object = await withTimeLimit(look.result, LOOK_LIMIT_MS).catch(() => null);
  look.cancel();
  return object?.eTag ?? null;
}

/** Reads like `downloadJson`, and downloads an object again only once it has changed. */
export function createJsonReader(): typeof downloadJson {
  const known = new Map<string, JsonObject>();
  return async (key) => {
    const last = known.get(key);
    // When nothing can be learnt, the download tells why.
    if (last?.eTag && last.eTag === (await findETag(key))) return last.content;
    const object = await readIfThere(key);
    known.set(key, object);
    return object.content;
  };
}

/** Unlike every other reference, this one holds the whole path: level, name, the uploader's identity id and suffix. */
export async function uploadFileInS3(
  data: Content,
  name: string,
  { level = "public", suffix = "", ...headers }: Headers & { level?: "public" | "protected"; suffix?: string },
): Promise<S3Object | null> {
  try {
    const { path } = await upload(({ identityId }) => `${level}/${name}/${identityId}/${suffix}`, data, headers);
    return storageReference(path);
  } catch (error) {
    traceFailure(traceOf("put", `${name}/${suffix}`), error);
    return null;
  }
}

export function saveImgInS3(data: Uint8Array, key: string): Promise<S3Object | null> {
  return uploadObject(key, data, { contentType: "image/*" }).catch(() => null);
}

/** Null on any failure. A record refers to this object, so that it is missing is one too. */
export function loadJsonContentFromS3({ key }: StorageReference): Promise<unknown> {
  return readObject(key).then(contentOf, () => null);
}

/** The parsed content file; "" without a key, null on any failure. */
export async function getStaticConentFile(key: string | null | undefined): Promise<unknown> {
  return key ? loadJsonContentFromS3({ key }) : "";
}

/**
 * Null on failure. An address counts from the time on the phone, which can be hours slow. It ends with the user's
 * credentials in any case, within the hour.
 */
function sign(key: string, path: GetUrlWithPathInput["path"]): Promise<string | null> {
  return traced(traceOf("sign", key), getUrl({ path, options: { expiresIn: DAY_MS / 1000 } })).then(
    ({ url }) => url.toString(),
    () => null,
  );
}

/** A signed download address, which expires; "" without a key, null on failure. */
export const getStaticUrlPdf = async (key: string | null | undefined): Promise<string | null> =>
  key ? sign(key, publicPath(key)) : "";

/** Like `getStaticUrlPdf`, with the user's own protected area as second choice. Null when neither can be signed. */
export const getPresignedUrl = async (key: string): Promise<string | null> =>
  (await getStaticUrlPdf(key.replace(/^public\//, ""))) ||
  sign(key, ({ identityId }) => `protected/${identityId}/${key}`);

/** Fetches an object of the public area through a signed address. Null without a key, and on any failure. */
export async function readSigned<Content>(
  key: string | undefined,
  read: (response: Response) => Promise<Content>,
): Promise<Content | null> {
  const address = await getStaticUrlPdf(key);
  if (!key || !address) return null;
  return traced(traceOf("get", key), fetch(address).then(requireOk).then(read)).catch(() => null);
}

/** The bytes of a file that a picker handed over. A failure rejects. */
export function getFileData(uri: string): Promise<Uint8Array> {
  return readBytes(uri);
}
