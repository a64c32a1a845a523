import { showDialog } from './dialog';

/** The system's installer, with what was downloaded. A browser has nothing to install it on. */
export function showInstaller(sizeInBytes: number): void {
  const size = `${Math.max(1, Math.round(sizeInBytes / 1024)).toLocaleString('en')} KB`;
  showDialog({
    title: 'Update this app?',
    message: `Velm · ${size}\nOn a phone the new version would now replace the running one.`,
    buttons: [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Update', onPress: () => window.location.reload() },
    ],
  });
}
