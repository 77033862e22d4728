import type { I18n } from '@/ui/locale/i18n';

export const securityQuestionValue = {
  COLOR: 'color',
  PET: 'pet',
  CITY: 'city',
  MOTHER: 'mother',
  MOVIE: 'movie',
  CUSTOM: 'custom',
};

export const securityQuestions = ({ t }: Pick<I18n, 't'>) => [
  { label: t('securityQuestionSetup.questionOne'), value: securityQuestionValue.COLOR },
  { label: t('securityQuestionSetup.questionTwo'), value: securityQuestionValue.PET },
  { label: t('securityQuestionSetup.questionThree'), value: securityQuestionValue.CITY },
  { label: t('securityQuestionSetup.questionFour'), value: securityQuestionValue.MOTHER },
  { label: t('securityQuestionSetup.questionFive'), value: securityQuestionValue.MOVIE },
  { label: t('securityQuestionSetup.custom'), value: securityQuestionValue.CUSTOM },
];
