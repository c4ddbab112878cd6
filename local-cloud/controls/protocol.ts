import { z } from "zod";
import type { Caller } from "../identity/caller";

export const CONTROL_PATH = "/cloud/control";

const failureSchema = z.strictObject({
  /** The service's name for the error, such as "LimitExceededException" or "AccessDenied". */
  error: z.string().optional(),
  message: z.string().optional(),
  status: z.int().min(200).max(599).optional(),
  /** Sent in place of the service's error shape: a text as it is, anything else as JSON. */
  body: z.unknown().optional(),
});
export type Failure = z.infer<typeof failureSchema>;

export const faultSchema = z.strictObject({
  /** The name of an operation, or "*" for all of them. */
  operation: z.string().min(1),
  /** Only calls whose key or JSON body holds this text. */
  match: z.string().optional(),
  /** How many calls it applies to. Without it, all of them until the fault is lifted. */
  times: z.int().positive().optional(),
  /** How many matching calls go through first. */
  skip: z.int().nonnegative().optional(),
  wait: z.union([z.number().nonnegative(), z.literal("until-lifted")]).optional(),
  fail: failureSchema.optional(),
  cut: z.boolean().optional(),
  /** Does the work first: the wait, the cut or the failure then strikes only the answer. */
  afterWork: z.boolean().optional(),
  /** Wait or cut in the middle of the answer, after this many lines of a stream or twentieths of a file. */
  afterPieces: z.int().nonnegative().optional(),
  /** One of the other answers that the operation knows. */
  variant: z.string().optional(),
});
export type Fault = z.infer<typeof faultSchema>;

export interface ReceivedRequest {
  name: string;
  method: string;
  path: string;
  key?: string;
  body?: unknown;
  caller: Caller;
}
