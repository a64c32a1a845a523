import { RefreshControl as PhoneRefreshControl, type RefreshControlProps } from 'react-native';

/** Android knows no `tintColor` and would draw a black arrow on white. */
export function RefreshControl({ tintColor = '#27D184', ...rest }: RefreshControlProps) {
  return <PhoneRefreshControl colors={[tintColor]} progressBackgroundColor="#162A36" {...rest} />;
}
