import type { Route } from "@/navigation/routes";

/** The sheet of a certificate that has been drawn into a file. */
export const certificateRoute = (uri: string, title: string): Route => ({
  pathname: "/(modals)/game-certificate",
  params: { uri, title },
});
