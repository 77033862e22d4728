export type ShareTapGate = {
  label: (text: string) => string;
  press: <Handler>(handler: Handler) => Handler;
  waiting: boolean;
  drop: () => boolean;
  optionChanged: () => boolean;
};

/** Lets everything through. */
const OPEN_GATE: ShareTapGate = {
  label: (text) => text,
  press: (handler) => handler,
  waiting: false,
  drop: () => false,
  optionChanged: () => false,
};

/** Stands between every share button and what it does. */
export const useShareTap = (_option?: unknown): ShareTapGate => OPEN_GATE;
