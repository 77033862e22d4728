/** The owner of a record that arrives hasn't loaded yet: the record comes again. */
export class DeviceStateNotReadyError extends Error {
  override readonly name = 'DeviceStateNotReadyError';
  constructor(key: string) {
    super(`device state "${key}" has no door yet`);
  }
}
