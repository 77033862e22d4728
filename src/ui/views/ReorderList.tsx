import Sortable, { type SortableGridProps } from 'react-native-sortables';

/** Rows that are dragged into another order by their handles. Large: load it together with its screen. */
export function ReorderList<Item>({
  rowGap = 0,
  ...props
}: Omit<SortableGridProps<Item>, 'columns' | 'rows' | 'rowHeight'>) {
  return (
    <Sortable.Grid
      {...props}
      rowGap={rowGap}
      columns={1}
      customHandle
      dragActivationDelay={100}
      activeItemScale={1.1}
      activeItemShadowOpacity={0}
      inactiveItemOpacity={1}
      enableActiveItemSnap={false}
      overDrag="vertical"
      itemEntering={null}
      itemExiting={null}
      hapticsEnabled={false}
    />
  );
}

/** Wraps the grip of a row. */
export const ReorderHandle = Sortable.Handle;
