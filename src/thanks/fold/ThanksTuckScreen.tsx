// TODO: fold the note into the jar.
export const ThanksTuckScreen = () => null;
