import { createDevRequest } from './createDevRequest';

const bond = createDevRequest<{ kind: 'bond' }>();

export const requestCareBond = () => bond.request({ kind: 'bond' });

export const { take: takeCareBondRequest, useRequest: useCareBondRequest } = bond;
