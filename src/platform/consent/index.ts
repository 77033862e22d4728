import type { ConsentService } from './types';

export type { ConsentService, ConsentStatus } from './types';

const refuse = async (): Promise<never> => {
  throw new Error('No consent service is connected');
};

export const consent: ConsentService = {
  info: refuse,
  update: refuse,
  gdprApplies: refuse,
  showForm: refuse,
  choices: refuse,
};
