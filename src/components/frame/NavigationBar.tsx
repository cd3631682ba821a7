import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { StylesUtil } from 'qmt-app-basic-module/src/StylesUtil';
import { memo } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Router } from '../../platform/Router';
import { Screen } from '../../platform/Screen';
import { Toast } from '../../platform/Toast';
import { RedDot } from '../RedDot';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { FrameImages } from './FrameImages';
import { HandleBack } from './HandleBack';

interface Props {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  middleStyle?: StyleProp<ViewStyle>;
  /** Shows the app's logo in place of the title. */
  titleFlag?: boolean;
  showGoBack?: boolean;
  leftIcon?: ImageSourcePropType;
  leftItemStyle?: StyleProp<ViewStyle>;
  leftImageStyle?: StyleProp<ImageStyle>;
  /** Called in place of closing the scene, by the back arrow and by the back key. */
  onBack?: () => void;
  rightTitle?: string;
  rightTitleStyle?: StyleProp<ViewStyle>;
  rightTextStyle?: StyleProp<TextStyle>;
  rightTitleRedPoint?: boolean;
  rightIcon?: ImageSourcePropType;
  rightImageStyle?: StyleProp<ImageStyle>;
  IconTitle?: string;
  IconTitleStyle?: StyleProp<TextStyle>;
  badge?: boolean;
  /** The text for screen readers, if the right button has only an icon. */
  rightLabel?: string;
  onRight?: () => void;
  isShowTitleLine?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The bar at the top of nearly every screen. */
export const NavigationBar = memo((props: Props) => {
  const {
    title,
    titleFlag,
    showGoBack = true,
    leftIcon = FrameImages.back,
    onBack = Router.pop,
    rightTitle,
    rightIcon,
    IconTitle,
    onRight,
    isShowTitleLine = true,
  } = props;

  const back = () => {
    Toast.hide();
    onBack();
  };

  return (
    <View
      style={[
        { paddingTop: Screen.statusBarHeight },
        styles.bar,
        isShowTitleLine && styles.line,
        props.style,
      ]}
    >
      {props.onBack && <HandleBack onBack={back} />}
      <View style={styles.items}>
        {!!title && titleFlag && <Brand titleStyle={props.titleStyle} />}
        {!!title && !titleFlag && (
          <View style={[styles.middle, props.middleStyle]}>
            <Text accessibilityRole="header" numberOfLines={1} style={[styles.title, props.titleStyle]}>
              {title}
            </Text>
          </View>
        )}
        {showGoBack && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="返回"
            style={[styles.left, props.leftItemStyle]}
            onPress={back}
          >
            <Image source={leftIcon} style={[styles.leftImage, props.leftImageStyle]} resizeMode="contain" />
          </TouchableOpacity>
        )}
        {!!rightTitle && (
          <OnceTouch style={[styles.right, props.rightTitleStyle]} onPress={onRight}>
            <Text style={[styles.rightText, props.rightTextStyle]}>{rightTitle}</Text>
            {props.rightTitleRedPoint && <RedDot style={styles.redPoint} />}
          </OnceTouch>
        )}
        {rightIcon && (
          <OnceTouch
            accessibilityLabel={props.rightLabel ?? IconTitle}
            style={[styles.right, styles.rightIcon]}
            onPress={onRight}
          >
            <Image source={rightIcon} style={[styles.icon, props.rightImageStyle]} resizeMode="contain" />
            {!!IconTitle && <Text style={[styles.iconTitle, props.IconTitleStyle]}>{IconTitle}</Text>}
            {props.badge && <RedDot style={styles.badge} />}
          </OnceTouch>
        )}
      </View>
    </View>
  );
});

function Brand({ titleStyle }: Pick<Props, 'titleStyle'>) {
  return (
    <View style={styles.brand}>
      <Image source={FrameImages.logo} style={styles.logo} resizeMode="contain" />
      <Text style={[styles.title, titleStyle]}>青桐行</Text>
      <Text style={[styles.title, titleStyle, styles.dot]}>·</Text>
      <Text style={[styles.title, titleStyle]}>物流端</Text>
    </View>
  );
}

const { color } = ThemeColors;

/** `StylesUtil`, not `Styles`: the bar does not use the theme colour of the build. */
const styles = StylesUtil.create({
  bar: { backgroundColor: 'white' },
  line: { borderBottomWidth: 1, borderColor: color.bg_line_color },
  items: { height: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 60 },
  middle: { maxWidth: '100%' },
  title: { textAlign: 'center', color: color.text_routine_color, fontSize: 17 },
  left: { position: 'absolute', left: 0, top: 0, width: 60, height: 44, justifyContent: 'center' },
  leftImage: { width: 20, height: 20, marginLeft: 12, tintColor: 'black' },
  right: {
    position: 'absolute',
    right: 0,
    top: 0,
    height: 44,
    paddingHorizontal: 15,
    flexDirection: 'row',
    alignItems: 'center',
  },
  rightText: { color: color.main_color, fontSize: 13, fontWeight: 'bold' },
  rightIcon: { height: 43, backgroundColor: 'white' },
  icon: { width: 20, height: 20 },
  iconTitle: { marginLeft: 4, color: color.main_color, fontSize: 11, fontWeight: 'bold' },
  redPoint: { position: 'absolute', top: 15, right: 6 },
  badge: { position: 'absolute', top: 10, right: 8 },
  brand: { flexDirection: 'row', alignItems: 'center' },
  logo: { width: 24, height: 24, marginRight: 8, tintColor: 'white' },
  dot: { fontSize: 50, lineHeight: 44 },
});
