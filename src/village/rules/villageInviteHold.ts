// TODO: keep the code of an invite that the village can't open yet, for up to thirty days.
export const holdVillageInvite = async (_code: string | null): Promise<void> => undefined;

export const readVillageInstallReferrer = async (): Promise<void> => undefined;

export const takeHeldVillageInvite = async (): Promise<string | null> => null;
