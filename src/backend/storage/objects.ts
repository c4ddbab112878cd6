import { downloadData, getUrl, uploadData } from "aws-amplify/storage";
import { isRecord, parseJson } from "@/lib/json";
import { readBytes } from "@/platform/files/fileSystem";
import { BackendConfig } from "../config/backendConfig";
import type { S3Object } from "../generated/records";
import { publicPath, type StorageReference } from "./addresses";

type Content = Uint8Array | string;

interface Headers {
  contentType: string;
  cacheControl?: string;
}

function storageReference(key: string): S3Object {
  return { bucket: BackendConfig.aws_user_files_s3_bucket, region: BackendConfig.aws_user_files_s3_bucket_region, key };
}

/** Stores an object in the public area and gives the reference for a record. A failure rejects. */
export async function uploadObject(key: string, data: Content, headers: Headers): Promise<S3Object> {
  await uploadData({ path: publicPath(key), data, options: headers }).result;
  return storageReference(key);
}

/**
 * The parsed content of an object in the public area, or null when it does not exist or is not JSON. Any other failure
 * rejects, so that a caller about to overwrite it can tell "nothing stored" from "could not read".
 */
export async function downloadJson(key: string): Promise<unknown> {
  try {
    const { body } = await downloadData({ path: publicPath(key) }).result;
    return parseJson(await body.text()) ?? null;
  } catch (error) {
    if (isRecord(error) && (error.name === "NoSuchKey" || error.name === "NotFound")) return null;
    throw error;
  }
}

/** Unlike every other reference, this one holds the whole path: level, name, the uploader's identity id and suffix. */
export async function uploadFileInS3(
  data: Content,
  name: string,
  { level = "public", suffix = "", ...headers }: Headers & { level?: "public" | "protected"; suffix?: string },
): Promise<S3Object | null> {
  try {
    const { path } = await uploadData({
      path: ({ identityId }) => `${level}/${name}/${identityId}/${suffix}`,
      data,
      options: headers,
    }).result;
    return storageReference(path);
  } catch {
    return null;
  }
}

export function saveImgInS3(data: Uint8Array, key: string): Promise<S3Object | null> {
  return uploadObject(key, data, { contentType: "image/*" }).catch(() => null);
}

/** Null on any failure. */
export function loadJsonContentFromS3({ key }: StorageReference): Promise<unknown> {
  return downloadJson(key).catch(() => null);
}

/** The parsed content file; "" without a key, null on any failure. */
export async function getStaticConentFile(key: string | null | undefined): Promise<unknown> {
  return key ? loadJsonContentFromS3({ key }) : "";
}

/** A signed download address, which by default expires within minutes; "" without a key, null on failure. */
export async function getStaticUrlPdf(key: string | null | undefined, seconds?: number): Promise<string | null> {
  if (!key) return "";
  try {
    return (await getUrl({ path: publicPath(key), options: { expiresIn: seconds } })).url.toString();
  } catch {
    return null;
  }
}

/** Like `getStaticUrlPdf`, with the user's own protected area as second choice. Null when neither can be signed. */
export async function getPresignedUrl(key: string): Promise<string | null> {
  const publicAddress = await getStaticUrlPdf(key.replace(/^public\//, ""));
  if (publicAddress) return publicAddress;
  try {
    return (await getUrl({ path: ({ identityId }) => `protected/${identityId}/${key}` })).url.toString();
  } catch {
    return null;
  }
}

/** The bytes of a file that a picker handed over. A failure rejects. */
export function getFileData(uri: string): Promise<Uint8Array> {
  return readBytes(uri);
}
