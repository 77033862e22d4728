/** What the user sees of the page; the editor takes one whenever it is asked. */
export type { PageView as PageSnapshot } from '@/data/items/place/newPageItemPosition';
