import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { serviceConfig } from '../../api/ServiceConfig';
import { Images } from '../../model/Images';
import { Badge } from '../Badge';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  /** Shows a checkbox at the left. */
  onChoose?: () => void;
  isChosen?: boolean;
  /** Leaves the space of the checkbox empty. */
  hideTick?: boolean;
  /** The file id of a driver's photo. If it is empty, a default picture is shown. */
  headPicture?: string;
  icon?: ImageSourcePropType;
  name?: string;
  /** A framed word beside the name, such as the class of a driving licence. */
  tag?: string;
  /** The state of the certification. */
  state?: string | false;
  /** The second line. */
  children?: ReactNode;
  onPress?: () => void;
  onEdit?: () => void;
  /** Shown at the right. */
  end?: ReactNode;
}

/** A car or a driver in a list. */
export function FleetRow({
  onChoose,
  isChosen,
  hideTick,
  headPicture,
  icon,
  name,
  tag,
  state,
  children,
  ...props
}: Props) {
  const { onPress, onEdit, end } = props;
  const stateText = !!state && <Text style={styles.state}> ·{state}</Text>;
  return (
    <View style={[styles.row, isChosen && styles.chosen]}>
      {onChoose && (
        <OnceTouch
          accessibilityRole="checkbox"
          accessibilityLabel={`选择${name ?? ''}`}
          aria-checked={!!isChosen}
          onceTouchTime={10}
          style={styles.choice}
          onPress={onChoose}
        >
          {!hideTick && (
            <Image source={isChosen ? Images.icon_seleted : Images.icon_unseleted} style={styles.tick} />
          )}
        </OnceTouch>
      )}
      <OnceTouch
        accessibilityRole={onPress ? 'button' : 'none'}
        activeOpacity={0.7}
        disable={!onPress}
        style={[styles.body, !onChoose && styles.first]}
        onPress={onPress}
      >
        {headPicture !== undefined && (
          <Image
            source={headPicture ? { uri: serviceConfig.fileUrlSource + headPicture } : Images.icon_my_defautp}
            style={styles.picture}
          />
        )}
        {icon && <Image source={icon} style={styles.icon} />}
        <View style={styles.texts}>
          <View style={[styles.line, styles.firstLine]}>
            <Text style={styles.name}>{name}</Text>
            <Badge text={tag} />
            {!children && stateText}
          </View>
          {!!children && (
            <View style={styles.line}>
              {children}
              {stateText}
            </View>
          )}
        </View>
      </OnceTouch>
      {onEdit && (
        <OnceTouch accessibilityLabel={`编辑${name ?? ''}`} style={styles.edit} onPress={onEdit}>
          <View style={styles.round}>
            <Image source={Images.common.edit} style={styles.pencil} />
          </View>
        </OnceTouch>
      )}
      {!!end && <View style={styles.end}>{end}</View>}
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, backgroundColor: 'white' },
  chosen: { backgroundColor: color.soft },
  choice: { alignSelf: 'stretch', justifyContent: 'center', width: 52, paddingLeft: 16 },
  tick: { width: 20, height: 20 },
  body: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 12,
    paddingVertical: 10,
  },
  first: { paddingLeft: 16 },
  picture: { width: 40, height: 40, borderRadius: 20 },
  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center' },
  // Above the phone number, whose large touch area would otherwise cover the name.
  firstLine: { zIndex: 1 },
  name: { flexShrink: 1, color: color.text_routine_color, fontSize: 15, lineHeight: 22, fontWeight: 'bold' },
  state: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  // A `CardButton` adds 5 more units of margin.
  end: { marginLeft: 8, marginRight: 11 },
  edit: { padding: 6, marginRight: 10 },
  round: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: color.soft,
  },
  pencil: { width: 18, height: 18 },
});
