/*
 * Fills the given size with a radial gradient and lays two striped banners near each side. All
 * positions derive from width and height, so the drawing follows a resize without any state.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, G, RadialGradient, Rect, Stop } from 'react-native-svg';

interface StadiumBackdropProps {
  width: number;
  height: number;
}

const BANNER = ['#2E7D32', '#F5F5F5', '#C62828'];

/** The stands around the board, with their banners. */
export const StadiumBackdrop = memo(function StadiumBackdrop({
  width,
  height,
}: StadiumBackdropProps) {
  const banner = Math.max(22, 0.032 * width);
  // The right pair mirrors the left one, 8 from the edge with 10 between. At a width of 1000 a
  // banner is 32 wide and they start at 8, 50, 918 and 960.
  const lefts = [8, 18 + banner, width - 18 - 2 * banner, width - 8 - banner];
  // Three bands of a sixth fill the middle half of the height, from 150 to 450 when it is 600.
  const band = height / 6;
  return (
    <View style={styles.backdrop}>
      <Svg width={width} height={height}>
        <Defs>
          <RadialGradient id="stands" cx="50%" cy="48%" rx="70%" ry="70%" fx="50%" fy="48%">
            <Stop offset={0} stopColor="#7a4530" />
            <Stop offset={0.45} stopColor="#5a2f1e" />
            <Stop offset={1} stopColor="#3a1a10" />
          </RadialGradient>
        </Defs>
        <Rect width={width} height={height} fill="url(#stands)" />
        {lefts.map((left) => (
          <G key={left}>
            {BANNER.map((color, index) => (
              <Rect
                key={color}
                x={left}
                y={height / 4 + index * band}
                width={banner}
                height={band}
                fill={color}
              />
            ))}
          </G>
        ))}
      </Svg>
    </View>
  );
});

const styles = StyleSheet.create({ backdrop: { position: 'absolute', left: 0, top: 0 } });
