import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { lockLandscape, lockPortrait } from '../../orientation';

/** Only a match lies on its side; the rest of the app stands upright. */
export function useTurnedPhone(inMatch: boolean): void {
  const navigation = useNavigation();
  useEffect(() => (inMatch ? lockLandscape() : lockPortrait()), [inMatch]);
  useEffect(() => {
    const unsubscribe = navigation.addListener('beforeRemove', lockPortrait);
    return () => {
      unsubscribe();
      lockPortrait();
    };
  }, [navigation]);
}
