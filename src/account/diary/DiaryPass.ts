import { accountKeyOfBearer } from '../identity/accountKeyOfBearer';
import { getBackupIdentity } from '../identity/backupIdentity';
import { type DiaryAccount, diaryAccount } from './diaryAccount';

/** Lets one request carry the user's words. Nobody makes one without having asked whether the account may have them. */
export class DiaryPass {
  private readonly token: string;
  private constructor(token: string) {
    this.token = token;
  }

  /** Null when the words stay here. */
  static async for(token: string, diary: DiaryAccount = diaryAccount): Promise<DiaryPass | null> {
    const account = accountKeyOfBearer(token);
    return account !== null && (await diary.claim(account)) === 'yes' ? new DiaryPass(token) : null;
  }

  /** For work that takes many requests: null also when another account has signed in since it began. */
  static async of(account: string): Promise<DiaryPass | null> {
    const identity = await getBackupIdentity();
    const isSame = identity?.kind === 'firebase' && accountKeyOfBearer(identity.token) === account;
    return isSame ? DiaryPass.for(identity.token) : null;
  }

  get authorization(): string {
    return `Bearer ${this.token}`;
  }
}
