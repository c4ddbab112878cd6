import { createPermission } from "./permission";

export const permission = createPermission();
export const requestCalendarPermissions = permission.request;
export const getDefaultCalendarSync = jest.fn(() => ({ createEvent: jest.fn(async () => ({})) }));
export const getCalendars = jest.fn(async () => []);
