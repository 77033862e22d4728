import type { insights as english } from '../en/insights';
import type { Translation } from '../Texts';

export const insights: Translation<typeof english> = {
  'moodInsights.patterns.title': 'Che cosa dicono i tuoi umori',
  'moodInsights.patterns.window': {
    one: '%{count} giorno con un umore',
    other: '%{count} giorni con un umore',
  },
  'moodInsights.patterns.notYet': {
    one: 'Ancora %{count} giorno con un umore e qui si riempie.',
    other: 'Ancora %{count} giorni con un umore e qui si riempie.',
  },
  'moodInsights.week.title': 'La tua settimana',
  'moodInsights.week.headline': 'Il giorno più dolce: %{day}. Più spesso: %{mood}',
  'moodInsights.week.headlineNeutral': 'I giorni si somigliano un po’ tutti',
  'moodInsights.week.a11yDay': {
    one: '%{day}. %{mood}. %{count} giorno con un umore',
    other: '%{day}. %{mood}. %{count} giorni con un umore',
  },
  'moodInsights.good.title': 'Nei giorni buoni',
  'moodInsights.good.basis': 'Giorni buoni: %{good}. Altri giorni: %{other}.',
  'moodInsights.good.nothingYet':
    'I tuoi giorni buoni non hanno ancora niente in comune. Ogni giorno può esserlo.',
  'moodInsights.good.thanks': 'Un grazie',
  'moodInsights.good.photo': 'Una foto',
  'moodInsights.good.voice': 'Una registrazione',
  'moodInsights.good.longer': 'Più parole',
  'moodInsights.good.morning': 'Scritto di mattina',
  'moodInsights.good.night': 'Scritto di notte',
  'moodInsights.good.folder': 'Cartella: %{folder}',
  'moodInsights.good.value': '%{count} su %{total}',
  'moodInsights.good.other': 'Altri giorni: %{count} su %{total}',
  'moodInsights.good.length': { one: '%{count} parola', other: '%{count} parole' },
  'moodInsights.good.lengthOther': {
    one: 'Altri giorni: %{count} parola',
    other: 'Altri giorni: %{count} parole',
  },
  'moodInsights.good.privacy': 'Calcolato su questo dispositivo. Nessun altro lo vede.',
  'moodInsights.run.title': 'Giorni buoni di fila',
  'moodInsights.run.headline': {
    one: '%{count} giorno buono: %{range}',
    other: '%{count} giorni buoni di fila: %{range}',
  },
  'moodInsights.run.bounce': 'Dopo un giorno pesante, di solito ne è arrivato uno buono %{part}.',
  'moodInsights.run.bouncePart': { one: 'entro %{count} giorno', other: 'entro %{count} giorni' },
  'moodInsights.run.bounceOne': 'Dopo un giorno pesante, quello seguente è stato di solito buono.',
  'moodInsights.month.title': 'Questo mese',
  'moodInsights.month.moodDays': {
    one: '%{count} giorno con un umore',
    other: '%{count} giorni con un umore',
  },
  'moodInsights.month.days': { one: '%{count} giorno', other: '%{count} giorni' },
  'moodInsights.month.notYet': {
    one: 'Ancora %{count} giorno con un umore e qui appare il tuo mese.',
    other: 'Ancora %{count} giorni con un umore e qui appare il tuo mese.',
  },
  'moodInsights.month.notYetPatterns': {
    one: 'Da %{count} giorno in poi vedi anche delle abitudini.',
    other: 'Da %{count} giorni in poi vedi anche delle abitudini.',
  },
  'moodInsights.month.compareUp': 'Cioè %{part} rispetto al mese scorso.',
  'moodInsights.month.compareUpPart': {
    one: '%{count} giorno buono in più',
    other: '%{count} giorni buoni in più',
  },
  'moodInsights.month.compareSame': 'Tanti giorni buoni quanto il mese scorso.',
  'moodInsights.month.compareDown': 'Meno giorni buoni del mese scorso. Certi mesi sono così.',
  'calendarYear.title': 'Il %{year} in umori',
  'calendarYear.daysWritten': { one: '%{count} giorno scritto', other: '%{count} giorni scritti' },
  'calendarYear.previous': 'Anno precedente',
  'calendarYear.next': 'Anno successivo',
  'calendarYear.monthMood': '%{month}: %{mood}',
  'calendarYear.monthNoMood': '%{month}: nessun umore annotato',
  'calendarYear.caption': 'L’immagine mostra i tuoi umori e nessuna delle tue parole.',
  'calendarYear.share': 'Condividi il tuo anno',
  'calendarYear.shareFailed': 'Non è stato possibile condividere l’anno. Riprova.',
};
