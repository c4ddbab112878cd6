import { Amplify, createAmplifyContext } from "aws-amplify";
import { cognitoUserPoolsTokenProvider } from "aws-amplify/auth/cognito";

let context: ReturnType<typeof createAmplifyContext> | undefined;

/**
 * For requests that carry a user's token and no more. The clients' own context has the identity pool give credentials
 * first, which takes two requests at each start and another at each sign-in.
 */
export function tokenContext() {
  context ??= createAmplifyContext(Amplify.getConfig(), { Auth: { tokenProvider: cognitoUserPoolsTokenProvider } });
  return context;
}
