import { Component, type ReactNode } from 'react';

type Props = { isWide: boolean; children: ReactNode };
type ScrollPosition = { element: Element; scrollLeft: number; scrollTop: number };

/**
 * Keeps the scroll positions when the window gets wide. The tab bar then comes before the screens, for which React moves
 * the screens in the page, and browsers reset everything that they move.
 */
export class ScrollKeeper extends Component<Props> {
  getSnapshotBeforeUpdate(before: Props): ScrollPosition[] {
    if (before.isWide === this.props.isWide) return [];
    return Array.from(document.querySelectorAll('*'), (element) => {
      const { scrollLeft, scrollTop } = element;
      return { element, scrollLeft, scrollTop };
    }).filter(({ scrollLeft, scrollTop }) => scrollLeft !== 0 || scrollTop !== 0);
  }

  componentDidUpdate(_props: Props, _state: unknown, positions: ScrollPosition[]) {
    // Not `scrollTo`, which React Native replaces by its own.
    for (const { element, ...position } of positions) Object.assign(element, position);
  }

  render() {
    return this.props.children;
  }
}
