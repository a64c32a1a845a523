import type { ReactNode } from 'react';
import { LoadedPart, pullToRefresh } from './LoadedPart';
import type { ScreenLeadProps } from './ScreenLead';
import { ScreenScrollLayout, useContentPadding } from './ScreenScrollLayout';
import type { LoadStatus } from './useLoad';

interface LoadedScreenProps<Data> {
  lead: ScreenLeadProps;
  loaded: LoadStatus<Data>;
  /** Said of a failure that says nothing itself. */
  failed?: string;
  /** People write here: it keeps clear of the keyboard, and a pull doesn't load it again. */
  isForm?: boolean;
  children: (data: Data) => ReactNode;
}

/** A screen about one thing, such as a record: its data once they are there, pulled to refresh. */
export function LoadedScreen<Data>({
  lead,
  loaded,
  failed,
  isForm,
  children,
}: LoadedScreenProps<Data>) {
  const contentPadding = useContentPadding();
  return (
    <ScreenScrollLayout
      lead={lead}
      contentContainerStyle={contentPadding}
      refreshControl={isForm ? undefined : pullToRefresh(loaded, lead.accent)}
      keyboardAvoiding={isForm}
      keyboardShouldPersistTaps="handled"
    >
      <LoadedPart loaded={loaded} accent={lead.accent} failed={failed}>
        {children}
      </LoadedPart>
    </ScreenScrollLayout>
  );
}
