import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useContext } from 'react';
import type { InfoRow } from '../../model/format/infoRows';
import { Router } from '../../platform/Router';
import { DocViewer } from '../pictures/DocViewer';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { InfoBlock } from './InfoBlock';
import { InfoLine, LongLabels } from './InfoLine';

interface InfoItem {
  title: string;
  value?: InfoRow['value'];
}

interface Props {
  source?: InfoItem[];
  title?: string;
  isHideHeader?: boolean;
}

const contracts = ['电子合同', '附件合同'];

/** A block of lines with title and value. Lines without a value are left out. A contract is a link. */
export function InfoGrid({ source, title, isHideHeader }: Props) {
  const isBesideLong = useContext(LongLabels);
  if (!source) return null;
  const isWide = isBesideLong || source.some(item => item.value && item.title.length > 4);
  return (
    <InfoBlock title={isHideHeader ? undefined : title || '发货信息'}>
      <LongLabels.Provider value={isWide}>
        {source.map((item, index) => {
          const value = contracts.includes(item.title) ? contractLink(item) : String(item.value || '');
          if (!value) return null;
          return (
            <InfoLine
              // biome-ignore lint/suspicious/noArrayIndexKey: two titles may be equal
              key={index}
              title={item.title}
              value={typeof value === 'string' ? value : undefined}
            >
              {typeof value === 'object' && (
                <OnceTouch
                  accessibilityRole="link"
                  style={styles.target}
                  onPress={() => openContract(value.target)}
                >
                  <Text style={styles.link}>{value.text}</Text>
                </OnceTouch>
              )}
            </InfoLine>
          );
        })}
      </LongLabels.Provider>
    </InfoBlock>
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
  target: { alignSelf: 'flex-start', marginVertical: -12, paddingVertical: 12 },
  link: { color: ThemeColors.color.main_color, fontSize: 13, lineHeight: 20, fontWeight: 'bold' },
});
