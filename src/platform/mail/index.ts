import { composeAsync } from 'expo-mail-composer';
import type { WriteMail } from './types';

export const writeMail: WriteMail = async ({ to, subject, body }) => {
  await composeAsync({ recipients: to, subject, body });
};
