import type { WriteMail } from './types';

export const writeMail: WriteMail = async ({ to, subject, body }) => {
  const fields = Object.entries({ subject, body }).flatMap(([name, text]) =>
    text === undefined ? [] : [`${name}=${encodeURIComponent(text)}`],
  );
  window.location.href = `mailto:${to.map((address) => encodeURIComponent(address).replace('%40', '@')).join(',')}?${fields.join('&')}`;
};
