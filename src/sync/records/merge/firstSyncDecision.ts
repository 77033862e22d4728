/** What is known of an entry that both sides hold, but whose common state isn't kept. */
export type FirstSyncFacts = {
  /** Changed here, and not sent yet. */
  editedHereSince15?: boolean;
  /** The seed is what the server made of the account's last backup. */
  serverChangedSinceSeed?: boolean;
  thisDeviceWroteSeed: boolean;
  localIsSeedVersion?: boolean;
};

export type FirstSyncDecision = 'local' | 'server' | 'keepBoth';

export const UNKNOWN_FIRST_SYNC_FACTS: FirstSyncFacts = { thisDeviceWroteSeed: false };

/** Only what is certain lets one side take the other's place. */
export function firstSyncDecision(facts: FirstSyncFacts): FirstSyncDecision {
  const { editedHereSince15, serverChangedSinceSeed, thisDeviceWroteSeed, localIsSeedVersion } = facts;
  if (serverChangedSinceSeed === false && thisDeviceWroteSeed) return 'local';
  if (serverChangedSinceSeed === true && editedHereSince15 === false && localIsSeedVersion === true)
    return 'server';
  return 'keepBoth';
}
