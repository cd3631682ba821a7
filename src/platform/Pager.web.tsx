import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PagerProps } from './PagerProps';

/** A browser has no swipe, and its keyboard would reach into pages that only stand aside: they are hidden. */
export function Pager({ keys, index, renderPage }: PagerProps) {
  const [seen, setSeen] = useState([index]);
  if (!seen.includes(index)) setSeen([...seen, index]);
  return keys.map(
    (key, page) =>
      seen.includes(page) && (
        <View key={key} style={page === index ? styles.shown : styles.hidden}>
          {renderPage(page)}
        </View>
      ),
  );
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });
