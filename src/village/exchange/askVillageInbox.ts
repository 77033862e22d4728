/**
 * Fetches what friends have sent. `now` skips the minimum interval. The import is dynamic, since pushes call this
 * while the app is starting.
 */
export const askVillageInbox = (now: boolean): void =>
  void import('./pollVillageInbox').then(({ pollVillageInbox }) => pollVillageInbox({ force: now }));
