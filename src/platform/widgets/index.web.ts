import type { PlacedWidget, Widgets } from './types';

/**
 * A browser has no home screen. What its storage holds under "placedWidgets" stands in for widgets there, and the event
 * "widget-drawn" of the window tells of each drawing.
 */
export const widgets: Widgets = {
  isAvailable: false,
  async placed() {
    const stored: unknown = JSON.parse(localStorage.getItem('placedWidgets') ?? '[]');
    return Array.isArray(stored) ? stored.filter(isPlaced) : [];
  },
  async redraw(name, draw) {
    for (const widget of await widgets.placed(name))
      window.dispatchEvent(new CustomEvent('widget-drawn', { detail: draw(widget) }));
  },
  onTask: () => undefined,
};

const isPlaced = (value: unknown): value is PlacedWidget =>
  typeof value === 'object' && value !== null && 'id' in value && 'width' in value && 'height' in value;
