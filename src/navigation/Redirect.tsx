import { Redirect as RouterRedirect } from "expo-router";
import type { Route } from "./routes";

/** Opens a screen in place of this one, as soon as this one is in front. */
export function Redirect({ href }: { href: Route }) {
  return <RouterRedirect href={href} />;
}
