import { StyleSheet } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import { BackItem } from '#/widgets/frame/barItems';
import { Layer } from '#/widgets/frame/Layer';
import { NavigationView } from '#/widgets/frame/NavigationView';

interface Props {
  address: string;
  place: { latitude: number; longitude: number };
  onClose: () => void;
}

/** A place on the map, over the whole screen. For iOS: Android's shell has a dialog of its own. */
export const MapModal = ({ address, place, onClose }: Props) => (
  <Layer animationType="slide" onRequestClose={onClose}>
    <NavigationView title={address} left={<BackItem handler={onClose} />}>
      <MapView initialRegion={{ ...place, latitudeDelta: 0.02, longitudeDelta: 0.02 }} style={styles.map}>
        <Marker coordinate={place} />
      </MapView>
    </NavigationView>
  </Layer>
);

const styles = StyleSheet.create({ map: { flex: 1 } });
