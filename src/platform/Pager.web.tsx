import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hidden } from './hidden';
import type { PagerProps } from './PagerProps';

/** A browser has no swipe. Other pages are hidden, so that the Tab key does not reach them. */
export function Pager({ keys, index, renderPage }: PagerProps) {
  const [seen, setSeen] = useState([index]);
  if (!seen.includes(index)) setSeen([...seen, index]);
  return (
    <View style={styles.pages}>
      {keys.map(
        (key, page) =>
          seen.includes(page) && (
            <View key={key} style={[StyleSheet.absoluteFill, page !== index && hidden]}>
              {renderPage(page)}
            </View>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({ pages: { flex: 1 } });
