/*
 * Binds the action tables to the addresses in the cloud's settings, one for each pool. The user
 * pool's table is merged from four, so their action names must differ, or the later one would win.
 */
import type { Cloud } from "../cloud";
import type { Routes } from "../http";
import { identityPoolActions } from "./identityPool";
import { actionRoutes } from "./jsonProtocol";
import { passwordActions } from "./passwords";
import { signedInActions } from "./signedIn";
import { signInActions } from "./signIn";
import { signUpActions } from "./signUp";

export function userPoolRoutes(cloud: Cloud): Routes {
  // signInActions is called here, so each call of userPoolRoutes has its own set of open
  // challenges.
  const actions = { ...signUpActions, ...signInActions(), ...passwordActions, ...signedInActions };
  return actionRoutes(cloud, cloud.settings.aws.endpoints.userPool, actions);
}

export function identityPoolRoutes(cloud: Cloud): Routes {
  return actionRoutes(cloud, cloud.settings.aws.endpoints.identityPool, identityPoolActions);
}
