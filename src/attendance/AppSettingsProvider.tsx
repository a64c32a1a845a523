import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';
import { api } from '../gateway/api';
import type { SystemSettings, UserSettings } from '../gateway/endpoints/settings';
import { getToken } from '../gateway/transport';
import { useAuth } from '../session/AuthProvider';

interface Settings {
  /** Null until they are read, and when that failed. */
  userSettings: UserSettings | null;
  /** Null until they are read; empty when that failed. */
  systemSettings: SystemSettings | null;
}

export interface AppSettings extends Settings {
  /** False only for an employee whose settings say that they punch by QR code. */
  hasNfcPhone: boolean;
}

const NO_SETTINGS: Settings = { userSettings: null, systemSettings: null };

const AppSettingsContext = createContext<AppSettings | null>(null);

export function useAppSettings(): AppSettings {
  const settings = useContext(AppSettingsContext);
  if (!settings) throw new Error('useAppSettings must be used inside AppSettingsProvider');
  return settings;
}

/** Reads both settings for every new user record; nothing else reloads them. */
export function AppSettingsProvider({ children }: { children: ReactNode }) {
  const { user } = useAuth();
  const [settings, setSettings] = useState(NO_SETTINGS);

  useEffect(() => {
    if (!user) {
      setSettings(NO_SETTINGS);
      return;
    }
    let current = true;
    void readSettings().then((read) => {
      if (current && read) setSettings(read);
    });
    return () => {
      current = false;
    };
  }, [user]);

  const value = useMemo(
    () => ({ ...settings, hasNfcPhone: settings.userSettings?.hasNfcPhone !== false }),
    [settings],
  );
  return <AppSettingsContext.Provider value={value}>{children}</AppSettingsContext.Provider>;
}

async function readSettings(): Promise<Settings | undefined> {
  if (!getToken()) return undefined;
  const [mine, system] = await Promise.all([
    api.getMySettings().catch(() => undefined),
    api.getSystemSettings().catch(() => undefined),
  ]);
  return { userSettings: mine?.data ?? null, systemSettings: system?.data ?? {} };
}
