import { observer } from 'mobx-react';
import { View } from 'react-native';
import { PictureUploader } from '../../components/pictures/PictureUploader';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { CameraMantleType } from '../../enums/AppEnums';
import type { PictureRules } from '../../store/bills/PoundPicSetting';
import type { TransportNode } from '../../store/bills/TransportNode';

interface Props {
  title: string;
  node: TransportNode;
  rules: PictureRules;
}

/** The pictures of one step of a transport. */
export const TransportPictures = observer(({ title, node, rules }: Props) => {
  const { isRequired, max } = rules[node.node];
  return (
    <View style={styles.block}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
        <Text style={styles.note}>{isRequired ? ' (必填)' : ' (选填)'}</Text>
      </Text>
      <PictureUploader
        images={node.images}
        maxLength={max}
        cameraMantleType={node.isWeighed ? CameraMantleType.PoundList : undefined}
        onChangeImages={node.setImages}
      />
    </View>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  block: { gap: 12, padding: 16, backgroundColor: 'white' },
  title: { color: color.text_routine_color, fontSize: 13, lineHeight: 20, fontWeight: 'bold' },
  note: { color: color.text_four_auxiliary_color, fontWeight: 'normal' },
});
