/** Token "ILegalPages": where the host app's legal pages are. */
export interface LegalPages {
  /** The Velora web site, for a page that has no URL of its own. */
  webSiteUrl: string;
  termsUrl?: string;
  privacyUrl?: string;
}

const TERMS_PATHS: Record<string, string> = {
  ar: 'ar/alshurut-walahkam',
  de: 'de/geschaeftsbedingungen',
  en: 'en/terms-and-conditions',
  es: 'es/terminos-y-condiciones',
  fr: 'fr/terms-and-conditions',
  he: 'he/terms-and-conditions',
  id: 'id/syarat-dan-ketentuan-velora',
  it: 'it/termini-e-condizioni',
  ja: 'ja/no-riyo-kiyaku',
  pt: 'pt/termos-e-condicoes',
  ru: 'ru/usloviya-ispolzovaniya',
  tr: 'tr/kullanim-kosullari',
};

export const termsAddress = ({ termsUrl, webSiteUrl }: LegalPages, language: string) =>
  termsUrl || `${webSiteUrl}/${TERMS_PATHS[language] ?? TERMS_PATHS.en}`;

export const privacyAddress = ({ privacyUrl, webSiteUrl }: LegalPages) =>
  privacyUrl || `${webSiteUrl}/privacy-policy`;

declare module '../../container/Services' {
  interface Services {
    ILegalPages: LegalPages;
  }
}
