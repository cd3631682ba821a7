import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { AuthApi } from '../../../api/AuthApi';
import type { ContainerKind } from '../../../api/auth/ContainerServiceServiceProxy';
import { Styles } from '../../Styles';
import { Text } from '../../Text';
import { ThemeColors } from '../../ThemeColors';
import { ContainerItem, type ContainerLine } from './ContainerItem';

/** A line from the server. */
export interface PresetLine {
  containerName: string;
  containerId: string;
  number: string | number;
}

interface Props {
  selectItem?: readonly PresetLine[];
  /** Gets a function that replaces all lines by an empty one. */
  onClear?: (reset: () => void) => void;
  onChange: (lines: ContainerLine[]) => void;
}

const empty: ContainerLine = { containerType: '', containerId: '', containerNum: '' };

export function ContainerList({ selectItem = [], onClear, onChange }: Props) {
  const [kinds, setKinds] = useState<ContainerKind[]>([]);
  const [lines, setLines] = useState<ContainerLine[]>(() => {
    const preset = selectItem.map(line => ({
      ...line,
      containerType: line.containerName,
      containerNum: String(line.number),
    }));
    return preset.length ? preset : [empty];
  });

  // A wheel that opens late still calls the functions of an older drawing.
  const newest = useRef(lines);
  newest.current = lines;
  const report = (next: ContainerLine[]) => {
    setLines(next);
    onChange(next);
  };
  const edit = (at: number, change: Partial<ContainerLine>) =>
    report(newest.current.map((line, index) => (index === at ? { ...line, ...change } : line)));

  const loadKinds = async () => {
    const answer = (await AuthApi.getContainerServiceServiceProxy().getDropDownBoxList('')) ?? [];
    setKinds(answer);
    return answer;
  };
  const atStart = useRef(() => {
    onClear?.(() => report([empty]));
    loadKinds().catch(() => {});
  });
  useEffect(() => atStart.current(), []);

  return (
    <View style={styles.list}>
      <Text style={styles.title}>集装箱信息</Text>
      {lines.map((line, index) => (
        <ContainerItem
          // biome-ignore lint/suspicious/noArrayIndexKey: a line has no id
          key={index}
          line={line}
          kinds={kinds}
          loadKinds={loadKinds}
          onEdit={change => edit(index, change)}
          onAdd={() => setLines([...lines, empty])}
          onRemove={() => lines.length > 1 && report(lines.filter((_, at) => at !== index))}
        />
      ))}
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  list: { flex: 1 },
  title: {
    lineHeight: 40,
    fontSize: 13,
    fontWeight: 'bold',
    color: color.text_routine_color,
    borderBottomWidth: 1,
    borderBottomColor: color.bg_line_color,
  },
});
