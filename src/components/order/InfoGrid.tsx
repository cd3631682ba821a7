import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { View } from 'react-native';
import type { InfoRow } from '../../model/format/infoRows';
import { Router } from '../../platform/Router';
import { DocViewer } from '../pictures/DocViewer';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { BillCardStyles } from './BillCardStyles';

export interface InfoItem {
  title: string;
  value?: InfoRow['value'] | null;
}

interface Props {
  source?: InfoItem[];
  title?: string;
  isHideHeader?: boolean;
}

const contracts = ['电子合同', '附件合同'];

/** A block of key and value lines. Lines without a value are left out; a contract is a link. */
export function InfoGrid({ source, title, isHideHeader }: Props) {
  if (!source) return null;
  return (
    <View style={[styles.block, !isHideHeader && styles.apart]}>
      {!isHideHeader && (
        <Text accessibilityRole="header" style={[BillCardStyles.infoCardTitle, styles.header]}>
          {title || '发货信息'}
        </Text>
      )}
      {source.map((item, index) => {
        const value = contracts.includes(item.title) ? contractLink(item) : String(item.value || '');
        if (!value) return null;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a title may occur twice
          <View key={index} style={[styles.line, index > 0 && styles.next]}>
            <Text style={[BillCardStyles.infoCardKey, styles.key]}>{item.title}</Text>
            {typeof value === 'string' ? (
              <Text style={[BillCardStyles.infoCardValue, styles.value]}>{value}</Text>
            ) : (
              <OnceTouch
                accessibilityRole="link"
                style={styles.value}
                onPress={() => openContract(value.target)}
              >
                <Text style={[BillCardStyles.infoCardValue, styles.link]}>{value.text}</Text>
              </OnceTouch>
            )}
          </View>
        );
      })}
    </View>
  );
}

function contractLink({ title, value }: InfoItem) {
  if (!value) return null;
  if (typeof value !== 'object') return { text: `查看${title}`, target: String(value) };
  const { agEnclosureName, url } = value;
  return agEnclosureName && url ? { text: unescape(agEnclosureName), target: url } : null;
}

function openContract(target: string) {
  if (target.includes('http'))
    Router.push('CommonWebPage', { url: target, title: '电子合同', showRightBtn: false });
  else DocViewer.openDoc(target);
}

const styles = Styles.create({
  block: { paddingVertical: 8, paddingHorizontal: 16, backgroundColor: 'white' },
  apart: { marginTop: 8 },
  header: { marginVertical: 8 },
  line: { flexDirection: 'row' },
  next: { marginTop: 12 },
  key: { minWidth: 60 },
  value: { flex: 1, minWidth: 0, marginLeft: 8 },
  link: { color: ThemeColors.color.main_color },
});
