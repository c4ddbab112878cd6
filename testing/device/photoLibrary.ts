import { createPermission } from "./permission";

export const permission = createPermission();
export const requestPermissionsAsync = permission.request;
export const Asset = { create: jest.fn(async () => ({})) };
