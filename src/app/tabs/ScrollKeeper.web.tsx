import { Component, type ReactNode } from 'react';

type Props = { isWide: boolean; children: ReactNode };
type ScrollPosition = { element: Element; left: number; top: number };

/**
 * Keeps the scroll positions when the window gets wide. The tab bar then comes before the screens, for which React moves
 * the screens in the page, and browsers reset everything that they move.
 */
export class ScrollKeeper extends Component<Props> {
  getSnapshotBeforeUpdate(before: Props): ScrollPosition[] {
    if (before.isWide === this.props.isWide) return [];
    return Array.from(document.querySelectorAll('*'), (element) => ({
      element,
      left: element.scrollLeft,
      top: element.scrollTop,
    })).filter(({ left, top }) => left !== 0 || top !== 0);
  }

  componentDidUpdate(_props: Props, _state: unknown, positions: ScrollPosition[]) {
    for (const { element, left, top } of positions) element.scrollTo({ left, top, behavior: 'instant' });
  }

  render() {
    return this.props.children;
  }
}
