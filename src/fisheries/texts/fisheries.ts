/*
 * Joins the fishery texts of the separate topics into one table and adds it, with the map texts,
 * to the types of the shared catalogue.
 */
import { contractsTexts } from './contracts';
import { exportsTexts } from './exports';
import { farmTexts } from './farm';
import { harvestsTexts } from './harvests';
import { hubTexts } from './hub';
import { inspectionsTexts } from './inspections';
import { labFilesTexts } from './labFiles';
import { labsTexts } from './labs';
import { mapTexts } from './map';
import { optionsTexts } from './options';
import { pondsTexts } from './ponds';
import { shopTexts } from './shop';
import { tonnageTexts } from './tonnage';
import { trucksTexts } from './trucks';
import { voiceTexts } from './voice';
import { workflowTexts } from './workflow';

/**
 * A key that stood in two tables would silently take the later one's text, so keys must stay
 * unique across the topics.
 */
export const fisheriesTexts = {
  ...hubTexts,
  ...farmTexts,
  ...voiceTexts,
  ...workflowTexts,
  ...optionsTexts,
  ...mapTexts,
  ...pondsTexts,
  ...tonnageTexts,
  ...inspectionsTexts,
  ...labsTexts,
  ...labFilesTexts,
  ...contractsTexts,
  ...harvestsTexts,
  ...trucksTexts,
  ...shopTexts,
  ...exportsTexts,
} as const;

export const mapPagesTexts = {
  'map.esriImageryAttribution': ['تصاویر ماهواره‌ای Esri World Imagery', 'Esri World Imagery'],
} as const;

/**
 * Extends types only; it registers nothing at run time.
 */
declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    fisheries: typeof fisheriesTexts;
    map: typeof mapPagesTexts;
  }
}
