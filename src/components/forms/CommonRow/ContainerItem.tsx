import { observer } from 'mobx-react';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import { Image, type ImageSourcePropType, View } from 'react-native';
import type { ContainerKind } from '../../../api/auth/ContainerServiceServiceProxy';
import { tellFailure } from '../../../api/tellFailure';
import { Images } from '../../../model/Images';
import { AuthFieldSettingStore } from '../../../model/settings/AuthFieldSettingStore';
import { Toast } from '../../../platform/Toast';
import { Styles } from '../../Styles';
import { Text } from '../../Text';
import { ThemeColors } from '../../ThemeColors';
import { BaseInputText } from './BaseInputText';
import { useWheel } from './useWheel';

export interface ContainerLine {
  containerType: string;
  containerId: string;
  containerNum: string;
  containerName?: string;
}

interface Props {
  line: ContainerLine;
  kinds: ContainerKind[];
  /** Loads `kinds` if the user touches the field before they are there. */
  loadKinds: () => Promise<ContainerKind[]>;
  onEdit: (change: Partial<ContainerLine>) => void;
  onAdd: () => void;
  onRemove: () => void;
}

/** One line of a container list: the type of container and the number. */
export const ContainerItem = observer(({ line, kinds, loadKinds, onEdit, onAdd, onRemove }: Props) => {
  const wheel = useWheel();
  const chooseFrom = (kinds: ContainerKind[]) => {
    if (!kinds.length) return Toast.fail('暂无数据');
    wheel.open({
      title: '请选择类型',
      columns: () => [kinds.map(kind => kind.containerType)],
      selected: [kinds.findIndex(kind => kind.id === line.containerId)],
      onConfirm: ([position]) => {
        const { id, containerType } = kinds[position];
        onEdit({ containerType, containerId: id });
      },
    });
  };
  const chooseKind = () => {
    wheel.press();
    if (kinds.length) chooseFrom(kinds);
    else loadKinds().then(chooseFrom).catch(tellFailure).finally(Toast.loading('加载中...'));
  };

  return (
    <View style={styles.line}>
      <Text style={styles.label}>{AuthFieldSettingStore.ConteinerName}</Text>
      <OnceTouch accessibilityLabel="集装箱类型" style={styles.kind} onPress={chooseKind}>
        <Text numberOfLines={1} style={[styles.text, !line.containerType && styles.placeholder]}>
          {line.containerType || '请选择类型'}
        </Text>
        {kinds.length > 0 && (
          <Image source={Images.icon_iconfont_up} style={styles.up} resizeMode="contain" />
        )}
      </OnceTouch>
      <IconButton
        label="清除类型"
        icon={Images.common.icon_clear}
        size={15}
        onPress={() => onEdit({ containerType: '', containerName: '', containerId: '' })}
      />
      <View style={styles.divider} />
      <BaseInputText
        accessibilityLabel="集装箱数量"
        placeholder="请输入数量"
        keyboardType="number-pad"
        maxLength={3}
        initValue={line.containerNum}
        onChangeText={containerNum => onEdit({ containerNum })}
        customStyle={[styles.text, styles.number]}
      />
      <IconButton label="删除一行" icon={Images.common.icon_reduce} size={17} onPress={onRemove} />
      <IconButton label="添加一行" icon={Images.common.icon_add} size={17} onPress={onAdd} isLast />
    </View>
  );
});

interface IconButtonProps {
  label: string;
  icon: ImageSourcePropType;
  size: number;
  onPress: () => void;
  /** Aligns the button with the right edge of the form's other rows. */
  isLast?: boolean;
}

const IconButton = ({ label, icon, size, onPress, isLast }: IconButtonProps) => (
  <OnceTouch accessibilityLabel={label} style={[styles.button, isLast && styles.last]} onPress={onPress}>
    <Image source={icon} style={{ width: px2dp(size), height: px2dp(size) }} />
  </OnceTouch>
);

const { color } = ThemeColors;

const styles = Styles.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderBottomWidth: 1,
    borderBottomColor: color.bg_line_color,
  },
  label: {
    maxWidth: '25%',
    marginRight: 8,
    fontSize: 11,
    lineHeight: 16,
    color: color.text_second_auxiliary_color,
  },
  kind: { flex: 1.5, flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  text: { flexShrink: 1, fontSize: 11, lineHeight: 16, color: color.text_second_auxiliary_color },
  placeholder: { color: color.hint },
  number: { height: 44 },
  up: { width: 18, height: 18, marginLeft: 5 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  last: { alignItems: 'flex-end', paddingRight: 16 },
  divider: { width: 1, height: 20, marginRight: 8, backgroundColor: color.bg_line_color },
});
