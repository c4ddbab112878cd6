/** Only iOS hosts the widget. */
export function registerHomeWidget(): void {}
