import { Amplify } from "aws-amplify";
import { cognitoUserPoolsTokenProvider } from "aws-amplify/auth/cognito";
import { parseAmplifyConfig } from "aws-amplify/utils";
import { createCredentialsByUser } from "../identity/credentialsByUser";
import type { Settings } from "../settings/schema";
import { createBackendConfig } from "./createBackendConfig";

/** Points the identity, GraphQL, REST and storage clients at a backend. Runs in Node too. */
export function configureAmplify(settings: Settings): void {
  const config = parseAmplifyConfig(createBackendConfig(settings));
  const { endpoints } = settings.aws;
  if (endpoints && config.Auth && config.Storage) {
    Object.assign(config.Auth.Cognito, {
      userPoolEndpoint: endpoints.userPool,
      identityPoolEndpoint: endpoints.identityPool,
    });
    // Our patch of the storage client reads this as the address to use.
    config.Storage.S3.dangerouslyConnectToHttpEndpointForTesting = endpoints.storage;
  }
  if (config.Auth) cognitoUserPoolsTokenProvider.setAuthConfig(config.Auth);
  Amplify.configure(config, {
    Auth: { tokenProvider: cognitoUserPoolsTokenProvider, credentialsProvider: createCredentialsByUser() },
  });
}
