export const requestCalendarPermissions = jest.fn(async () => ({ granted: true }));
export const getDefaultCalendarSync = jest.fn(() => ({ createEvent: jest.fn(async () => ({})) }));
export const getCalendars = jest.fn(async () => []);
