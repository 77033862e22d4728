import { accountSettings } from '@/account/accountSettings';
import { crash } from '@/platform/crash';

/** Crash reports and mails to the support name the same installation. */
export async function tagCrashReportsWithInstallationId(): Promise<void> {
  const id = await accountSettings.getDeviceInstallIdAsync();
  if (id) crash.nameInstallation(id);
}
