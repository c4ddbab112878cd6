/*
 * Turns one installation's settings into the flat object that configureAmplify parses and
 * BackendConfig keeps. Addresses, ids and the bucket come from the settings; the region, sign-in
 * rules and API names are fixed here and so are equal for all installations.
 */
import type { Settings } from "../settings/schema";

/**
 * Shared by the REST, GraphQL, identity, storage and translation entries, so changing it moves
 * them all at once.
 */
const REGION = "us-east-1";

/** The names by which callers address the REST APIs. */
export const REST_APIS = {
  pushNotifications: "apif09b107aPushNotifications",
  statistics: "apif58aa90eStatisticsApi",
  master: "apie5cac136OzmiMasterApi",
  externalAnalytics: "api6157b72bExternalAnalyticsApi",
} as const;

/** One installation's backend, in the form that the Amplify tools write and read. */
export function createBackendConfig({ aws }: Settings) {
  // One key picks both halves: "statistics" gives the name apif58aa90eStatisticsApi and the
  // endpoint aws.rest.statistics. A new API therefore needs the same key in both places.
  const restApi = (api: keyof typeof REST_APIS) => ({ name: REST_APIS[api], endpoint: aws.rest[api], region: REGION });
  // The bucket's name matters beyond storage, because getBackendEnvName takes the environment from
  // its second part between hyphens.
  return {
    aws_project_region: REGION,
    aws_cloud_logic_custom: [
      restApi("pushNotifications"),
      restApi("statistics"),
      restApi("master"),
      restApi("externalAnalytics"),
    ],
    aws_appsync_graphqlEndpoint: aws.graphqlEndpoint,
    aws_appsync_region: REGION,
    aws_appsync_authenticationType: "AMAZON_COGNITO_USER_POOLS",
    aws_cognito_identity_pool_id: aws.identityPoolId,
    aws_cognito_region: REGION,
    aws_user_pools_id: aws.userPoolId,
    aws_user_pools_web_client_id: aws.userPoolClientId,
    oauth: {
      domain: aws.oauthDomain,
      scope: ["phone", "email", "openid", "profile", "aws.cognito.signin.user.admin"],
      redirectSignIn: aws.oauthRedirectSignIn,
      redirectSignOut: aws.oauthRedirectSignOut,
      responseType: "code",
    },
    federationTarget: "COGNITO_USER_AND_IDENTITY_POOLS",
    aws_cognito_username_attributes: ["EMAIL"],
    aws_cognito_social_providers: ["FACEBOOK", "GOOGLE"],
    aws_cognito_signup_attributes: ["BIRTHDATE", "EMAIL", "FAMILY_NAME", "NAME"],
    aws_cognito_mfa_configuration: "OFF",
    aws_cognito_mfa_types: ["SMS"],
    aws_cognito_password_protection_settings: { passwordPolicyMinLength: 8, passwordPolicyCharacters: [] },
    aws_cognito_verification_mechanisms: ["EMAIL"],
    aws_user_files_s3_bucket: aws.bucket,
    aws_user_files_s3_bucket_region: REGION,
    predictions: {
      convert: {
        translateText: { region: REGION, proxy: false, defaults: { sourceLanguage: "es", targetLanguage: "en" } },
      },
    },
    aws_cognito_login_mechanisms: ["EMAIL"],
  } as const;
}
