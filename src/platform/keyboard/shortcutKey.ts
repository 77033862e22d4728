/**
 * The keys that are shortcuts together with Alt, even in a text field: letters and digits. Macs type other characters
 * with Alt, such as “å”, “¡” and the vowel marks of Hebrew.
 */
export const SHORTCUT_KEY = /^(?:[A-Za-z0-9]|[^\p{Script=Latin}\p{Script=Common}\p{M}])$/u;
