// TODO: choose a jar.
export const ThanksStyleScreen = () => null;
