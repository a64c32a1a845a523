import { farmTexts } from './farm';
import { hubTexts } from './hub';
import { mapTexts } from './map';
import { optionsTexts } from './options';
import { workflowTexts } from './workflow';

export const fisheriesTexts = {
  ...hubTexts,
  ...farmTexts,
  ...workflowTexts,
  ...optionsTexts,
  ...mapTexts,
} as const;

export const mapPagesTexts = {
  'map.esriImageryAttribution': ['تصاویر ماهواره‌ای Esri World Imagery', 'Esri World Imagery'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    fisheries: typeof fisheriesTexts;
    map: typeof mapPagesTexts;
  }
}
