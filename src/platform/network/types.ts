export type Connection = 'none' | 'wifi' | 'cellular' | 'other';

export type Network = {
  current: () => Promise<Connection>;
  /** The listener hears the present state first, then every change. */
  subscribe: (listener: (connection: Connection) => void) => () => void;
};
