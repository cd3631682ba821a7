/*
 * Frames a gallery page: a navigation bar with the title, and below it the children in a
 * FormScroll, whose content style sets the distances between samples.
 */
import type { ReactNode } from 'react';
import { FormScroll } from '../components/forms/FormScroll';
import { NavigationBar } from '../components/frame/NavigationBar';
import { Styles } from '../components/Styles';

export function Page({ title, children }: { title: string; children: ReactNode }) {
  return (
    <>
      <NavigationBar title={title} />
      <FormScroll contentContainerStyle={styles.samples}>{children}</FormScroll>
    </>
  );
}

const styles = Styles.create({
  samples: { paddingVertical: 12, gap: 16 },
});
