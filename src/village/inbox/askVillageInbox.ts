// TODO: fetch what friends have sent; "now" doesn't wait for the next turn.
export const askVillageInbox = (_now: boolean): void => undefined;
