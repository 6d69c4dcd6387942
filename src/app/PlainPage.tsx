/*
 * Draws the name of the current route as a heading in the middle, so one component can serve
 * several routes.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/config/Colors';

/** Stands in for a page that is still to come. */
export const PlainPage = () => {
  // Needs a navigator's screen around it: `useRoute` throws elsewhere.
  const { name } = useRoute();
  return (
    <View style={styles.page}>
      <Text role="heading" style={styles.name}>
        {name}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.white },
  name: { fontSize: 16, color: Colors.ContentGray },
});
