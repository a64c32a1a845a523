import { useWindowDimensions } from 'react-native';

/** Between the sizes that many choose and those that half a screen hardly holds a title at. */
const LARGE = 1.5;

/** Whether texts are so large that what stands side by side belongs below one another. */
export const useLargeText = (): boolean => useWindowDimensions().fontScale >= LARGE;
