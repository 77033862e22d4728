import type { Answer } from './call.ts';

/** Hands the app out as a running bundler makes it from the sources. */
export const fromBundler =
  (address: string) =>
  async ({ pathname, search }: URL): Promise<Answer> => {
    const response = await fetch(`${address}${pathname}${search}`);
    return {
      status: response.status,
      headers: { 'Content-Type': response.headers.get('Content-Type') ?? 'text/plain' },
      body: new Uint8Array(await response.arrayBuffer()),
    };
  };
