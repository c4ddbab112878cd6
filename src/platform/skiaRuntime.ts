/** Await this before importing a module that uses Skia. On a phone the engine is part of the app. */
export async function loadSkia(): Promise<void> {}
