/** It is imported for its effect, and has no types. */
declare module "expo-router/entry" {}
