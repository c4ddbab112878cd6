/*
 * Treats the browser tab's icon as the app icon: `browserIcon.web` keeps and shows the choice,
 * which is then announced to the page.
 */
import { announce } from "./announce.web";
import type * as Phone from "./appIcons";
import { chooseIcon, chosenIcon } from "./browserIcon.web";

export const supportsAlternateIcons: typeof Phone.supportsAlternateIcons = () => true;

export const getAppIconName: typeof Phone.getAppIconName = () => chosenIcon();

export const setAlternateAppIcon: typeof Phone.setAlternateAppIcon = async (name) => {
  chooseIcon(name);
  announce("app-icon", { name });
};
