type BothFlows<Texts> = {
  readonly [Key in keyof Texts & string as `onboardingV3.${Key}` | `onboardingV4.${Key}`]: Texts[Key];
};

/** The two versions of the first run say the same where they show the same. */
export function inBothFlows<const Texts extends object>(texts: Texts): BothFlows<Texts> {
  const entries = Object.entries(texts).flatMap(([key, text]) => [
    [`onboardingV3.${key}`, text],
    [`onboardingV4.${key}`, text],
  ]);
  return Object.fromEntries(entries) as BothFlows<Texts>;
}
