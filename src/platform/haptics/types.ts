export type Haptics = {
  impact: (style: 'light' | 'medium' | 'heavy') => Promise<void>;
  notify: (type: 'success' | 'warning' | 'error') => Promise<void>;
  select: () => Promise<void>;
};
