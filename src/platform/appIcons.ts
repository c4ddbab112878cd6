import * as AlternateIcons from "expo-alternate-app-icons";

export type AlternateIconName = "ozmi2" | "vorla";

export function supportsAlternateIcons(): boolean {
  return AlternateIcons.supportsAlternateIcons;
}

/** Null for the main icon. */
export function getAppIconName(): string | null {
  return AlternateIcons.getAppIconName()?.toLowerCase() ?? null;
}

/** The build registers each icon under its capitalised name. */
const REGISTERED = { ozmi2: "Ozmi2", vorla: "Vorla" } as const;

/** Null goes back to the main icon. Rejects with the system's error, which has a `code` and a `message`. */
export async function setAlternateAppIcon(name: AlternateIconName | null): Promise<void> {
  await AlternateIcons.setAlternateAppIcon(name && REGISTERED[name]);
}
