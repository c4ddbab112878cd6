import { CognitoAWSCredentialsAndIdentityIdProvider, DefaultIdentityIdStore } from "aws-amplify/auth/cognito";
import { defaultStorage } from "aws-amplify/utils";

const createProvider = () => new CognitoAWSCredentialsAndIdentityIdProvider(new DefaultIdentityIdStore(defaultStorage));

/**
 * The client's own provider keeps one identity, whoever signs in next, and takes on a late answer for the last user.
 * The identity pool then refuses every request of the new one. Here each user has a provider of their own.
 */
export function createCredentialsByUser() {
  let owner: unknown;
  let provider = createProvider();

  const getCredentialsAndIdentityId: typeof provider.getCredentialsAndIdentityId = (options) => {
    const user = options.tokens?.accessToken.payload.sub;
    if (user !== owner) provider = createProvider();
    owner = user;
    return provider.getCredentialsAndIdentityId(options);
  };
  return { getCredentialsAndIdentityId, clearCredentialsAndIdentityId: () => provider.clearCredentialsAndIdentityId() };
}
