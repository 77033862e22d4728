import { getRandomBytes, randomUUID } from 'expo-crypto';

/** Random numbers fit for secrets and for names that nobody else may have. */
export { randomUUID };

export const randomBytes = (count: number): Uint8Array => getRandomBytes(count);
