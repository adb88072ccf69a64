import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { Coordinate, MapViewProps } from './types';

/**
 * In degrees, the same at any zoom level: at level 16 one press east moves the markers about 93
 * points to the left.
 */
const step = 0.002;
const moves = [
  { label: '北', latitude: step, longitude: 0 },
  { label: '南', latitude: -step, longitude: 0 },
  { label: '西', latitude: 0, longitude: -step },
  { label: '东', latitude: 0, longitude: step },
];

/** Where a place lies on the screen, from the centre, at the scale of the usual map tiles. */
function offsetOf(place: Coordinate, center: Coordinate, zoomLevel: number) {
  // The whole world, 360 degrees, is 256 points wide at level 0 and doubles with each level: at 16
  // that makes about 46,603 points per degree.
  const pointsPerDegree = (256 * 2 ** zoomLevel) / 360;
  // Screen y grows downwards, so a place north of the centre gets a negative y. The cosine
  // stretches latitudes as web map tiles do: at 28° north, 0.002 degrees are about 106 points in
  // height but 93 in width. It uses the centre's latitude for all places, which is close enough
  // over one screen.
  return {
    x: (place.longitude - center.longitude) * pointsPerDegree,
    y: ((center.latitude - place.latitude) * pointsPerDegree) / Math.cos((center.latitude * Math.PI) / 180),
  };
}

/** A plain box with the centre's coordinates, a place in its middle, the markers around it, and buttons that move it as a finger would. */
export function MapView({ center, zoomLevel, onMoveEnd, marker, markers = [], onMarkerPress, onPress, style }: MapViewProps) {
  // The press area must stay the first child: later siblings lie above it, so a press on a marker
  // reaches the marker and not `onPress`.
  return (
    <View style={[styles.map, style]}>
      {onPress && <Pressable aria-label="地图" onPress={onPress} style={StyleSheet.absoluteFill} />}
      {markers.map(item => {
        // Measured from the middle of the box, where `spot` puts its zero-sized anchor.
        const { x, y } = offsetOf(item, center, zoomLevel);
        return (
          <View key={item.id} style={[styles.spot, { transform: [{ translateX: x }, { translateY: y }] }, item.isActive && styles.above]}>
            <Pressable role="button" aria-label={item.title} onPress={() => onMarkerPress?.(item.id)} style={styles.standing}>
              {item.picture}
            </Pressable>
          </View>
        );
      })}
      <Text style={[styles.text, styles.centre]}>
        {center.latitude.toFixed(4)}, {center.longitude.toFixed(4)}
      </Text>
      {marker ? (
        <View style={styles.marker}>
          <Text style={styles.place}>{marker.title}</Text>
          <View style={styles.dot} />
        </View>
      ) : null}
      {onMoveEnd ? (
        <View style={styles.moves}>
          {moves.map(({ label, latitude, longitude }) => (
            <Pressable
              key={label}
              role="button"
              aria-label={`地图向${label}移动`}
              style={styles.move}
              onPress={() => onMoveEnd({ latitude: center.latitude + latitude, longitude: center.longitude + longitude })}
            >
              <Text style={styles.text}>{label}</Text>
            </Pressable>
          ))}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { backgroundColor: '#E6EDE4', padding: 10, justifyContent: 'space-between', overflow: 'hidden' },
  // Without a size of its own: the picture stands on it.
  spot: { position: 'absolute', left: '50%', top: '50%', width: 0, height: 0, alignItems: 'center' },
  standing: { position: 'absolute', bottom: 0 },
  above: { zIndex: 1 },
  text: { fontSize: 12, color: '#5C6B5A' },
  centre: { textAlign: 'center' },
  marker: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 6 },
  place: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4, fontSize: 12, color: '#373737', backgroundColor: '#fff' },
  dot: { width: 16, height: 16, borderRadius: 8, borderWidth: 4, borderColor: '#fff', backgroundColor: '#EF5837' },
  moves: { flexDirection: 'row', gap: 8, alignSelf: 'flex-end' },
  move: { width: 32, height: 32, borderRadius: 16, backgroundColor: '#fff', alignItems: 'center', justifyContent: 'center' },
});
