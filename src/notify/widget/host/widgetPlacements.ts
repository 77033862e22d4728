// TODO: keep up with the widgets on the home screen.
export const syncWidgetPlacements = async (): Promise<void> => undefined;

export const syncMidnightRefresh = async (): Promise<void> => undefined;
