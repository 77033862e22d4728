/** Shows nothing, since browsers don't offer the screen that reads codes. */
export const CodeScanner = () => null;
