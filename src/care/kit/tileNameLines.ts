/** Letters of scripts that part their words by spaces. */
const ONE_WORD = /^[A-Za-zÀ-ÖØ-öø-ɏḀ-ỿͰ-ϿЀ-ӿ\u0600-\u06FF0-9.'’-]+$/;

/** A single word stays on one line; all else may break. */
export const careTileNameLines = (name: string): 1 | 2 => (ONE_WORD.test(name.trim()) ? 1 : 2);
