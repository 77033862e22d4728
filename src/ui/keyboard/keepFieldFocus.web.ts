/** Browsers move the focus in response to `mousedown`, so preventing that event keeps the field focused. */
export const keepFieldFocus = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
};
