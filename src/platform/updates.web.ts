import type * as Phone from "./updates";

// A browser gets the newest logic with every page load.
export const isUpdateServiceEnabled: typeof Phone.isUpdateServiceEnabled = () => false;
export const isUpdateAvailable: typeof Phone.isUpdateAvailable = async () => false;
export const downloadUpdate: typeof Phone.downloadUpdate = async () => {};
export const restartIntoUpdate: typeof Phone.restartIntoUpdate = async () => window.location.reload();
