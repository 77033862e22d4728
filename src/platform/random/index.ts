import { getRandomBytes, randomUUID } from 'expo-crypto';

/** Cryptographic random numbers, for secrets and unique ids. */
export { randomUUID };

export const randomBytes = (count: number): Uint8Array => getRandomBytes(count);
