/** Says what to set otherwise. Where that was noticed helps nobody. */
export class WrongSetting extends Error {
  override stack = undefined;
}
