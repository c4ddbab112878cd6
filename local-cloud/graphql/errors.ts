/*
 * Builds the errors that resolvers throw and the entries that clients receive for them. A thrown
 * `ApiError` comes back from GraphQL as the `originalError` of a `GraphQLError`, and its type is
 * copied from there into the entry.
 */
import type { GraphQLError, GraphQLResolveInfo } from "graphql";
import { InvalidRecord } from "./store";

/** A refusal that clients tell apart by its `errorType`. */
export class ApiError extends Error {
  constructor(
    readonly errorType: string,
    message: string,
  ) {
    super(message);
  }
}

export function unauthorized({ fieldName, parentType }: GraphQLResolveInfo): ApiError {
  return new ApiError("Unauthorized", `Not Authorized to access ${fieldName} on type ${parentType.name}`);
}

export function conditionFailed(): ApiError {
  return new ApiError("DynamoDB:ConditionalCheckFailedException", "The conditional request failed");
}

export function invalidArguments(message: string): ApiError {
  return new ApiError("InvalidArgumentsError", message);
}

export type ErrorEntry = {
  message: string;
  errorType?: string;
  path?: readonly (string | number)[] | null;
  locations?: readonly { line: number; column: number }[] | null;
  data?: null;
  errorInfo?: null;
};

export function errorEntry({ message, path, locations, originalError }: GraphQLError): ErrorEntry {
  const entry = { path: path ?? null, locations: locations ?? null, message };
  // A record that the store refuses is reported as invalid arguments, with its message kept.
  const cause = originalError instanceof InvalidRecord ? invalidArguments(message) : originalError;
  // Syntax and validation errors have no `ApiError` behind them, so their entries carry no
  // `errorType`.
  return cause instanceof ApiError ? { ...entry, errorType: cause.errorType, data: null, errorInfo: null } : entry;
}

/** The request has no usable credentials, so it never reaches a field. */
export function notAuthenticated(reason: string): ErrorEntry {
  // Only "expired" has its own message; every other reason gets the general one.
  const message = reason === "expired" ? "Token has expired." : "Valid authorization header not provided.";
  return { errorType: "UnauthorizedException", message };
}
