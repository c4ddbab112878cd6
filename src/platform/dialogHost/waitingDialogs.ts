import { createEntryList } from "../createEntryList";

export type DialogButton = {
  text: string;
  style?: "default" | "cancel" | "destructive";
  /** Gets the text of a prompt's field. */
  onPress?: (text: string) => void;
};

export type Dialog = {
  title: string;
  message?: string;
  buttons: DialogButton[];
  /** Gives the dialog a text field. */
  defaultValue?: string;
  isMenu?: boolean;
  cancelable?: boolean;
};

export const waitingDialogs = createEntryList<Dialog>();
