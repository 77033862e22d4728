/** Small letters, as searches compare them: i, ı and İ are one, whichever of them a keyboard has. */
export const searchLetters = (text: string): string =>
  text.toLowerCase().replaceAll('i\u0307', 'i').replaceAll('ı', 'i');
