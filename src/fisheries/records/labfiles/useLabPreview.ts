import { useEffect, useRef, useState } from 'react';
import { failureText } from '../../../core/failureText';
import { useTranslation } from '../../../core/i18n';
import { toastError } from '../../../core/toast';
import { deleteFile } from '../../../platform/files';
import { unawaited } from '../../../core/unawaited';
import { kindOf, type LabFile } from './labFile';
import { fetchLocal, type LabFilePreview } from './preview';

/** The file in the preview window; its copy in the cache lasts until the next one is opened. */
export function useLabPreview() {
  const { t } = useTranslation();
  const [preview, setPreview] = useState<LabFilePreview>();
  const [loading, setLoading] = useState(false);
  /** What becomes of an earlier opening is nobody's business. */
  const openings = useRef(0);
  const copy = useRef<string>(undefined);
  const forgetCopy = () => {
    const uri = copy.current;
    copy.current = undefined;
    if (uri) unawaited(() => deleteFile(uri));
  };
  useEffect(
    () => () => {
      openings.current += 1;
      forgetCopy();
    },
    [],
  );

  const close = () => {
    openings.current += 1;
    setPreview(undefined);
    setLoading(false);
  };
  const open = async (file: LabFile) => {
    const turn = ++openings.current;
    forgetCopy();
    setLoading(true);
    setPreview({ name: file.name, kind: kindOf(file.name) });
    try {
      const fetched = await fetchLocal(file);
      if (turn !== openings.current) {
        if (fetched.filePath) await deleteFile(fetched.filePath);
        return;
      }
      copy.current = fetched.filePath;
      setPreview(fetched);
      setLoading(false);
    } catch (failure) {
      if (turn !== openings.current) return;
      close();
      toastError(failureText(failure, t('common.error')));
    }
  };
  return { preview, loading, open, close };
}
