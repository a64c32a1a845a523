/**
 * Title of the vet license entry screen, which is looked up under the export prefix.
 */
export const exportTexts = {
  'export.licenseScreenTitle': ['ثبت مجوز دامپزشک', 'Vet license entry'],
} as const;
