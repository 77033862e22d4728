/** Where the session's token is kept, among the secrets. */
export const SESSION_KEY = 'session';
