import { t } from '@/core/i18n'

/** A gender in the person's language, by the name that the platform keeps. */
export const displayGender = (gender: string | undefined): string =>
  gender === 'female' || gender === 'male' ? t(`common.gender.${gender}`) : t('common.gender.not_defined')
