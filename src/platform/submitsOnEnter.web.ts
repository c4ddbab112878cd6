import type * as Phone from "./submitsOnEnter";

/** With Shift held, Enter still breaks the line. */
export const submitsOnEnter: typeof Phone.submitsOnEnter = (onSubmit) => ({
  onKeyPress(event) {
    const key: unknown = event.nativeEvent;
    if (!(key instanceof KeyboardEvent) || key.key !== "Enter" || key.shiftKey || key.isComposing) return;
    event.preventDefault();
    onSubmit();
  },
});
