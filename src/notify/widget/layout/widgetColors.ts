export type WidgetColors = Record<'card' | 'pill' | 'count' | 'letter' | 'today' | 'disc' | 'dot', string>;

export const WIDGET_COLORS: Record<'light' | 'dark', WidgetColors> = {
  light: {
    card: '#FFFFFF',
    pill: '#F5F0FF',
    count: '#2D2D2D',
    letter: '#9A90B0',
    today: '#651DFF',
    disc: '#EDE9FF',
    dot: '#F5F2FB',
  },
  dark: {
    card: '#242131',
    pill: '#302A44',
    count: '#E6E1F0',
    letter: '#8E87A3',
    today: '#A77EFF',
    disc: '#3B2E63',
    dot: '#3B2E63',
  },
};
