export const data = {
  'defaultFolder.name': 'My journal',
  'textBox.font.basic': 'Basic',
  'textBox.font.handwritten': 'Handwritten',
  'textBox.font.round': 'Round',
  'textBox.font.hiMelody': 'Hi Melody',
  'textBox.style.plain': 'Plain',
  'textBox.style.background': 'Card',
  'textBox.style.outline': 'Outline',
  'textBox.style.highlight': 'Highlight',
} as const;
