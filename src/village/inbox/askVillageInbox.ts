/** Fetches what friends have sent; "now" doesn't wait for the next turn. Loaded late: pushes ask at the start. */
export const askVillageInbox = (now: boolean): void =>
  void import('./pollVillageInbox').then(({ pollVillageInbox }) => pollVillageInbox({ force: now }));
