export const exportTexts = {
  'export.licenseScreenTitle': ['ثبت مجوز دامپزشک', 'Vet license entry'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    export: typeof exportTexts;
  }
}
