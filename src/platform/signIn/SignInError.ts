export class SignInError extends Error {
  override readonly name = 'SignInError';
  readonly code: string;

  constructor(code: string) {
    super(`Signing in failed: ${code}`);
    this.code = code;
  }
}
