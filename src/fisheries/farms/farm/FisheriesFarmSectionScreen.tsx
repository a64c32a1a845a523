/*
 * Shows one section of a farm's record as a page, chosen by the route's `section` parameter.
 * 'card' leads to the negotiation page; another name goes through the aliases and then to a table
 * that gives the title, the content component and whether it is a form. The page gets the farm and
 * the access rights from `useFarm`, makes one write handle, and passes them all to the content.
 * The header's add action gets a handler only where the section has a form to open and the
 * permission check passes.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { F_ACCENT } from '../../../core/cards';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation, type TextKey } from '../../../core/i18n';
import { LoadedScreen } from '../../../core/LoadedScreen';
import { useMainNavigation, type ScreenProps } from '../../../core/navigation/MainRoutes';
import { ownWords } from '../../../core/ownWords';
import { spacing } from '../../../core/theme';
import { useWrite } from '../../../core/useWrite';
import { isFarmCreator, mayEditAssets } from '../../domain/access';
import { useFarm } from '../../kit/useFarm';
import type { FarmSection } from '../../routes';
import { FarmNegotiationPage } from './FarmNegotiationPage';
import { HarvestsSection } from './HarvestsSection';
import { IdentitySection } from './IdentitySection';
import { PlansSection } from './PlansSection';
import {
  AssetsSection,
  ContractsSection,
  InspectionsSection,
  LabsSection,
  WorkflowSection,
} from './recordSections';
import type { SectionProps } from './sectionProps';
import { ShopSection } from './ShopSection';
import { TonnageSection } from './TonnageSection';

/**
 * Leaves out the three names that have no entry in the table: 'card' has a page of its own, while
 * 'ponds' and 'status' are turned into other names before the lookup.
 */
type PageSection = Exclude<FarmSection, 'card' | 'ponds' | 'status'>;

interface Section {
  title: TextKey;
  Content: ComponentType<SectionProps>;
  /** People write there. */
  isForm?: boolean;
}

/**
 * As a full `Record`, this stops compiling when a name is added to `FarmSection` without an entry
 * here, unless `PageSection` excludes it too.
 */
const SECTIONS: Readonly<Record<PageSection, Section>> = {
  workflow: { title: 'fisheries.workflow.tab', Content: WorkflowSection },
  identity: { title: 'fisheries.identity', Content: IdentitySection, isForm: true },
  plans: { title: 'fisheries.plan.tab', Content: PlansSection },
  inspections: { title: 'fisheries.tabInspections', Content: InspectionsSection },
  inventory: { title: 'fisheries.tabInventory', Content: AssetsSection },
  shop: { title: 'fisheries.tabShop', Content: ShopSection },
  harvests: { title: 'fisheries.tabHarvests', Content: HarvestsSection, isForm: true },
  tonnage: { title: 'fisheries.tonnage.tab', Content: TonnageSection },
  labs: { title: 'fisheries.workflow.labs', Content: LabsSection },
  contracts: { title: 'fisheries.workflow.contracts', Content: ContractsSection },
};

/** Older names, which notifications and other screens may still use. */
const ALIASES: Partial<Record<FarmSection, PageSection>> = {
  ponds: 'inventory',
  status: 'identity',
};

export function FisheriesFarmSectionScreen({ route }: ScreenProps<'FisheriesFarmSection'>) {
  // Without a section the route means 'workflow'. 'ponds' becomes 'inventory' and so shows
  // `AssetsSection`; 'plans' has no alias, so `??` keeps it. The cast below holds only while each
  // name excluded from `PageSection` is either handled before it, as 'card' is, or has an alias.
  const { farmId, section = 'workflow' } = route.params;
  // One section leads to another on the same screen, where nothing of the former may stay.
  return section === 'card' ? (
    <FarmNegotiationPage key={farmId} farmId={farmId} />
  ) : (
    <FarmSectionPage
      key={`${farmId} ${section}`}
      farmId={farmId}
      section={ALIASES[section] ?? (section as PageSection)}
    />
  );
}

function FarmSectionPage({ farmId, section }: { farmId: string; section: PageSection }) {
  const { t } = useTranslation();
  const { loaded, farm, access } = useFarm(farmId);
  // The name holds the farm but not the section, so it is the same string on whichever section the
  // user is.
  const work = useWrite(`farm ${farmId}`, loaded);
  const add = useAddAction(farmId);
  const { title, Content, isForm } = SECTIONS[section];
  // A section left out here reads as undefined, which gives the header no add handler, just as a
  // refused permission does. To offer adding in a further section, it needs an entry both here and
  // in `useAddAction`.
  const mayAdd: Partial<Record<PageSection, boolean>> = {
    plans: access.can('harvest_plan_create'),
    tonnage: isFarmCreator(farm, access),
    inventory: mayEditAssets(farm, access),
    inspections: access.can('inspection_create'),
    contracts: access.can('contract_write'),
  };
  return (
    <FormFocusProvider>
      <LoadedScreen
        lead={{
          title: t(title),
          subtitle: ownWords(farm?.name),
          icon: 'fish-outline',
          accent: F_ACCENT,
          actionIcon: 'add',
          onActionPress: mayAdd[section] ? add[section] : undefined,
        }}
        loaded={loaded}
        failed={t('fisheries.loadError')}
        isForm={isForm}
      >
        {(record) => (
          <View style={styles.content}>
            <Content farm={record} access={access} loaded={loaded} work={work} />
          </View>
        )}
      </LoadedScreen>
    </FormFocusProvider>
  );
}

/**
 * Builds the handlers for all sections at once, since the hook must run on each render whatever
 * the section; the page then picks one. They pass the farm's id alone, with no id of an existing
 * record.
 */
function useAddAction(farmId: string): Partial<Record<PageSection, () => void>> {
  const navigation = useMainNavigation();
  return {
    plans: () => navigation.navigate('FisheriesPlanForm', { farmId }),
    tonnage: () => navigation.navigate('FisheriesTonnageForm', { farmId }),
    inventory: () => navigation.navigate('FisheriesInventoryForm', { farmId }),
    inspections: () => navigation.navigate('FisheriesInspectionForm', { farmId }),
    contracts: () => navigation.navigate('FisheriesContractForm', { farmId }),
  };
}

const styles = StyleSheet.create({ content: { gap: spacing.sm, paddingTop: spacing.md } });
