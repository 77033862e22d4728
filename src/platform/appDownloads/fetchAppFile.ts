/**
 * Fetches one of the app's own files. Rejects if anything else answers, such as a proxy whose server is down, or a
 * hotel's network, which shows its sign-in page at every address.
 */
export async function fetchAppFile(address: string, options?: RequestInit): Promise<Response> {
  const response = await fetch(new URL(address, self.location.origin), options);
  const type = response.headers.get('Content-Type');
  if (!response.ok || type?.startsWith('text/html'))
    throw new Error(`${address} answered ${response.status}, ${type}`);
  return response;
}
