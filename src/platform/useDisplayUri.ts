import { useEffect, useState } from 'react';

import { displayUri } from './files';

/** The address to show a stored picture with; null until it is known or when the file is gone. */
export function useDisplayUri(uri: string | null | undefined): string | null {
  const [shown, setShown] = useState<{ uri: string; address: string } | null>(null);

  useEffect(() => {
    if (!uri) return;
    let current = true;
    displayUri(uri).then(
      (address) => current && setShown({ uri, address }),
      () => undefined,
    );
    return () => {
      current = false;
    };
  }, [uri]);

  return shown && shown.uri === uri ? shown.address : null;
}
