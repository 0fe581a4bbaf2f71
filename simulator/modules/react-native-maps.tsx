/*
 * Draws a map as a coloured box and each marker as its coordinates in text, so position, zoom and
 * gestures have no effect on what is shown.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { MapMarkerProps, MapViewProps } from 'react-native-maps';

/** Bare land, with its markers in the middle. */
const MapView = ({ style, children }: MapViewProps) => <View style={[styles.land, style]}>{children}</View>;
export default MapView;

export const Marker = ({ coordinate: { latitude, longitude } }: MapMarkerProps) => (
  <Text>{`◉ ${latitude}, ${longitude}`}</Text>
);

const styles = StyleSheet.create({
  land: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#e8efdc' },
});
