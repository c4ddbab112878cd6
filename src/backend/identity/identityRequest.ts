import { errorMessage } from "@/lib/errors";
import { traced } from "../trace";
import { errorName } from "./authResult";

/** What the user can put right, and is told of. A name that starts with "Empty" is a field left blank. */
const USER_MISTAKES =
  /^(Empty|UserNotFound|UsernameExists|CodeMismatch|ExpiredCode|InvalidPassword|UserUnAuthenticated)/;

/** These come as "NotAuthorizedException", and so does a user pool that is set up wrongly. */
const HARMLESS_REFUSALS = /^Incorrect username or password|Current status is CONFIRMED$/;

const expected = (error: unknown) =>
  USER_MISTAKES.test(errorName(error)) || HARMLESS_REFUSALS.test(errorMessage(error));

/** Makes a call of the identity client, and traces its failure. */
export function identityRequest<Input, Result>(
  operation: string,
  call: (input: Input) => Promise<Result>,
  input: NoInfer<Input>,
): Promise<Result> {
  return traced({ service: "identity", operation, sent: input, expected }, call(input));
}
