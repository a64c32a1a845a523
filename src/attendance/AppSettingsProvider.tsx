import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';
import { api } from '../gateway/api';
import type { SystemSettings, UserSettings } from '../gateway/endpoints/settings';
import { currentSession } from '../gateway/currentSession';
import { getToken } from '../gateway/transport';
import { keyValueStore } from '../platform/keyValueStore';
import { useAuth } from '../session/AuthProvider';
import { queueOwner } from './queueOwner';

interface Settings {
  /** Null until they are read, and when that failed. */
  userSettings: UserSettings | null;
  /** Null until they are read; empty when that failed. */
  systemSettings: SystemSettings | null;
}

export interface AppSettings extends Settings {
  /** False only for an employee whose settings say, or last said, that they punch by QR code. */
  hasNfcPhone: boolean;
}

const RETRY_MS = 30_000;
const NO_SETTINGS: Settings = { userSettings: null, systemSettings: null };

const AppSettingsContext = createContext<AppSettings | null>(null);

export function useAppSettings(): AppSettings {
  const settings = useContext(AppSettingsContext);
  if (!settings) throw new Error('useAppSettings must be used inside AppSettingsProvider');
  return settings;
}

/** Reads both settings for every new user record, and again while the employee's can't be read. */
export function AppSettingsProvider({ children }: { children: ReactNode }) {
  const { user } = useAuth();
  const [settings, setSettings] = useState(NO_SETTINGS);
  const [punchedByQr, setPunchedByQr] = useState(false);

  useEffect(() => {
    if (!user) {
      setSettings(NO_SETTINGS);
      setPunchedByQr(false);
      return;
    }
    let current = true;
    let retry: ReturnType<typeof setTimeout> | undefined;
    const load = async () => {
      const read = await readSettings();
      if (!current || !read) return;
      setSettings(read);
      if (!read.userSettings) retry = setTimeout(() => void load(), RETRY_MS);
    };
    void punchesByQr().then((byQr) => current && setPunchedByQr(byQr));
    void load();
    return () => {
      current = false;
      clearTimeout(retry);
    };
  }, [user]);

  const value = useMemo(() => {
    const { userSettings } = settings;
    const hasNfcPhone = userSettings ? userSettings.hasNfcPhone !== false : !punchedByQr;
    return { ...settings, hasNfcPhone };
  }, [settings, punchedByQr]);
  return <AppSettingsContext.Provider value={value}>{children}</AppSettingsContext.Provider>;
}

async function readSettings(): Promise<Settings | undefined> {
  if (!getToken()) return undefined;
  const session = currentSession();
  const [mine, system] = await Promise.all([
    api.getMySettings().catch(() => undefined),
    api.getSystemSettings().catch(() => undefined),
  ]);
  const userSettings = mine?.data ?? null;
  if (userSettings && session.stillMine()) await noteWayToPunch(userSettings);
  return { userSettings, systemSettings: system?.data ?? {} };
}

/** The last employee of this phone who punches by QR code: offline too they need the scanner. */
const QR_EMPLOYEE_KEY = 'velm_qr_employee';

async function noteWayToPunch({ hasNfcPhone }: UserSettings): Promise<void> {
  const employee = await queueOwner().catch(() => '');
  const byQr = hasNfcPhone === false ? employee : '';
  await keyValueStore.setItem(QR_EMPLOYEE_KEY, byQr).catch(() => {});
}

async function punchesByQr(): Promise<boolean> {
  const employee = await keyValueStore.getItem(QR_EMPLOYEE_KEY).catch(() => null);
  return Boolean(employee) && employee === (await queueOwner().catch(() => ''));
}
