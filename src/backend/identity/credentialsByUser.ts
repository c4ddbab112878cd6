import { CognitoAWSCredentialsAndIdentityIdProvider, DefaultIdentityIdStore } from "aws-amplify/auth/cognito";
import { defaultStorage } from "aws-amplify/utils";

const createProvider = () => new CognitoAWSCredentialsAndIdentityIdProvider(new DefaultIdentityIdStore(defaultStorage));

/**
 * The client's own provider keeps one identity, whoever signs in next, and takes on a late answer for the last user.
 * The identity pool then refuses every request of the new one. Here each user has a provider of their own. Requests that
 * begin together share its answer: each would otherwise wait for credentials of its own.
 */
export function createCredentialsByUser() {
  let owner: unknown;
  let provider = createProvider();
  let running: ReturnType<typeof provider.getCredentialsAndIdentityId> | null = null;

  const getCredentialsAndIdentityId: typeof provider.getCredentialsAndIdentityId = (options) => {
    const user = options.tokens?.accessToken.payload.sub;
    if (user !== owner) {
      provider = createProvider();
      running = null;
    }
    owner = user;
    if (options.forceRefresh) return provider.getCredentialsAndIdentityId(options);
    if (running) return running;
    const asked = provider.getCredentialsAndIdentityId(options);
    running = asked;
    const end = () => {
      if (running === asked) running = null;
    };
    asked.then(end, end);
    return asked;
  };

  function clearCredentialsAndIdentityId() {
    running = null;
    return provider.clearCredentialsAndIdentityId();
  }
  return { getCredentialsAndIdentityId, clearCredentialsAndIdentityId };
}
