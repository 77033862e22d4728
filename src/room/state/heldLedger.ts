import { createQueue } from '@/app/runtime/waiting/createQueue';
import { keepTexts, type Texts } from '@/data/store/keptTexts';
import type { Store } from '@/app/runtime/store';
import { roomLedgerSettings } from '@/coins/ledger/roomLedgerSettings';
import { type LedgerRows, withNewRows } from '@/coins/ledger/withNewRows';
import type { RoomLedger } from '@/coins/ledger/ledger';
import { mergeLedgers } from '@/coins/ledger/merge';
import type { RoomState } from './roomState';

/** `refused` carries the plan's own word for why nothing was spent. */
export type Spending<Why extends string> =
  | { status: 'spent'; rows: LedgerRows }
  | { status: 'refused'; why: Why }
  | { status: 'unavailable' };

/** The one ledger that all screens change, as rows that are only ever added. */
export function createHeldLedger(state: Store<RoomState>) {
  const queue = createQueue();
  /** While the stored ledger can't be read, nothing is written over it. */
  let isReadable = false;
  /** False after a write that failed: the next call writes it again, though it may have nothing to add. */
  let isStored = true;

  const held = () => state.get().ledger;
  const show = (ledger: RoomLedger) =>
    state.set((room) => (room.ledger === ledger ? room : { ...room, ledger }));
  const store = async (ledger: RoomLedger, alongWith?: Texts) =>
    isReadable && (isStored = await roomLedgerSettings.setRoomLedgerAsync(ledger, alongWith));

  function hold({ grants = [], purchases = [] }: LedgerRows): Required<LedgerRows> {
    const before = held();
    const after = withNewRows(before, { grants, purchases });
    show(after);
    return {
      grants: after.grants.slice(before.grants.length),
      purchases: after.purchases.slice(before.purchases.length),
    };
  }

  /** Gives what is stored; nothing while it can't be read. */
  async function read(): Promise<RoomLedger | null> {
    let isSafe = true;
    let settling: Promise<boolean> | undefined;
    const ledger = await roomLedgerSettings.getRoomLedgerAsync((result) => {
      settling = roomLedgerSettings.settleUnreadableRoomLedgerAsync(result);
    });
    if (settling) isSafe = await settling;
    return isSafe ? ledger : null;
  }

  return {
    isReadable: () => isReadable,

    /** At the start, and once more whenever the user comes back while the ledger couldn't be read. */
    async load(): Promise<void> {
      if (isReadable) return;
      const stored = await read();
      if (!stored || isReadable) return;
      isReadable = true;
      // What was earned meanwhile joins what was there.
      const joined =
        held().grants.length + held().purchases.length > 0 ? mergeLedgers(stored, held()) : stored;
      show(joined);
      if (joined !== stored) await store(joined);
    },

    /** Gives the rows that are new; a row with a known id is never added again. */
    add(rows: LedgerRows): Required<LedgerRows> {
      const before = held();
      const added = hold(rows);
      if (held() !== before || !isStored) void store(held());
      return added;
    },

    /** The same, but leaves the storing to `keepWith`. */
    hold,

    /** Stores what is held together with what belongs to it: an app that ends keeps both or neither. */
    keepWith: async (texts: Texts): Promise<boolean> => {
      if (!isReadable) return keepTexts(texts);
      const ledger = held();
      if (!(await store(ledger, texts))) return false;
      // What was spent meanwhile was stored before, and isn't in it.
      if (held() !== ledger) await store(held());
      return true;
    },

    /**
     * One after another: `plan` sees the ledger when its turn has come, and gives the rows to write or why not. They are
     * shown once they are stored.
     */
    spend: <Why extends string>(
      plan: (ledger: RoomLedger) => LedgerRows | Why | Promise<LedgerRows | Why>,
    ): Promise<Spending<Why>> =>
      queue(async (): Promise<Spending<Why>> => {
        if (!isReadable) return { status: 'unavailable' };
        const rows = await plan(held());
        if (typeof rows === 'string') return { status: 'refused', why: rows };
        const before = held();
        if (!(await store(withNewRows(before, rows)))) return { status: 'unavailable' };
        const hasMoved = held() !== before;
        show(withNewRows(held(), rows));
        // Rows that landed meanwhile were stored without these.
        if (hasMoved) await store(held());
        return { status: 'spent', rows };
      }),

    /** For the sync and for restores: `change` may run on another ledger than the one last seen. */
    async replace(change: (ledger: RoomLedger) => RoomLedger): Promise<void> {
      if (!isReadable) throw new Error('The room ledger could not be read');
      show(change(held()));
      if (!(await store(held()))) throw new Error('The room ledger is not stored');
    },
  };
}
