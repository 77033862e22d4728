import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';
import { promptSettings } from '@/moods/prompts/promptSettings';
import {
  createPromptDeck,
  drawPrompt,
  isDeckExhausted,
  rememberShown,
  type DeckPrompt,
  type PromptDeck,
} from './promptDeck';

type Prompts = {
  /** All that may be dealt today; none while the user gets no prompts. */
  all: readonly DeckPrompt[];
  answered: ReadonlySet<string>;
  /** Null until the stored ids are read. */
  recent: readonly string[] | null;
  /** Lives as long as the app runs, or until other prompts come. */
  deck: PromptDeck | null;
  /** The card on offer. */
  current: DeckPrompt | null;
};

const prompts = createStore<Prompts>({
  all: [],
  answered: new Set(),
  recent: null,
  deck: null,
  current: null,
});

/** The card on offer stays, in the words of the new list. */
export async function takePrompts(all: readonly DeckPrompt[]) {
  prompts.set(({ current, ...held }) => ({
    ...held,
    all,
    deck: null,
    current: all.find(({ id }) => id === current?.id) ?? null,
  }));
  if (all.length === 0) return;
  if (!prompts.get().recent) {
    const recent = await promptSettings.getRecentWritingPromptsAsync();
    prompts.set((held) => ({ ...held, recent: held.recent ?? recent }));
  }
  if (!prompts.get().current) drawCard();
}

/** Every change of an entry brings a new set, mostly of the same prompts. */
export const takeAnswered = (answered: ReadonlySet<string>) =>
  prompts.set((held) => {
    const isSame =
      held.answered.size === answered.size && Array.from(answered).every((id) => held.answered.has(id));
    return isSame ? held : { ...held, answered };
  });

/** For an entry: it isn't dealt again soon, and another one is on offer. Null when there is no prompt at all. */
export function takeCard(instead?: string | null): DeckPrompt | null {
  const offered = prompts.get().current;
  const card = offered && offered.id === instead ? drawCard(instead) : offered;
  if (!card) return null;
  const recent = rememberShown(prompts.get().recent ?? [], card.id);
  prompts.set((held) => ({ ...held, recent }));
  void promptSettings.setRecentWritingPromptsAsync(recent);
  drawCard(card.id);
  return card;
}

function drawCard(idToAvoid?: string): DeckPrompt | null {
  const { all, answered, recent, deck } = prompts.get();
  if (!recent) return null;
  const full = deck && !isDeckExhausted(deck) ? deck : createPromptDeck(all, { answered, recent });
  const first = drawPrompt(full);
  const isRepeat = first.prompt?.id === idToAvoid && full.cards.length > 1;
  const drawn = isRepeat ? drawPrompt(first.deck) : first;
  prompts.set((held) => ({ ...held, deck: drawn.deck, current: drawn.prompt }));
  return drawn.prompt;
}

export const usePromptOnOffer = (): DeckPrompt | null => useStore(prompts).current;
