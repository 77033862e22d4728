// TODO: draw the jar.
export const ThanksJarScreen = () => null;
