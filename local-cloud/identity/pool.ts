import { localSettings } from "../../src/backend/settings/localSettings";

// The ids do not depend on where the cloud listens.
const { userPoolId, userPoolClientId } = localSettings("").aws;

export const CLIENT_ID = userPoolClientId;
export const ISSUER = `https://cognito-idp.us-east-1.amazonaws.com/${userPoolId}`;
export const POOL_NAME = userPoolId.slice(userPoolId.indexOf("_") + 1);
