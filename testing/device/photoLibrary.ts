export const requestPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const Asset = { create: jest.fn(async () => ({})) };
