// TODO: leave the village's pushes, and forget who lives there.
export const signOutOfVillage = async (): Promise<void> => undefined;
