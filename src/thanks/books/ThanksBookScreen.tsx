// TODO: show a month's book.
export const ThanksBookScreen = () => null;
