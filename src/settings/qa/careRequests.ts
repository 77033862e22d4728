import { createDevRequest } from './createDevRequest';

const feed = createDevRequest<{ how: string; target: string }>();
const play = createDevRequest<unknown>();
const photo = createDevRequest<{ kind: 'camera' }>();
const bond = createDevRequest<{ kind: 'bond' }>();

export const requestCareFeed = (how: string, target: string) => feed.request({ how, target });
export const requestCarePlay = play.request;
export const requestCarePhoto = () => photo.request({ kind: 'camera' });
export const requestCareBond = () => bond.request({ kind: 'bond' });

export const { take: takeCareFeedRequest, useRequest: useCareFeedRequest } = feed;
export const { take: takeCarePlayRequest, useRequest: useCarePlayRequest } = play;
export const { take: takeCarePhotoRequest, useRequest: useCarePhotoRequest } = photo;
export const { take: takeCareBondRequest, useRequest: useCareBondRequest } = bond;
