import { Observer } from 'mobx-react';
import { CommonList, type CommonListProps } from 'qmt-app-basic-module/src/CommonList';
import type { ListSource } from 'qmt-app-basic-module/src/ListSource';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { type ReactNode, useRef, useState } from 'react';
import { Image, View } from 'react-native';
import { Images } from '../../model/Images';
import { Router } from '../../platform/Router';
import { BottomBar } from '../frame/BottomBar';
import { NavigationBar } from '../frame/NavigationBar';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import type { Choice } from './Choice';
import { SearchHeader } from './SearchHeader';

interface Props<Row> extends CommonListProps<Row> {
  title: string;
  onBack?: () => void;
  rightTitle?: string;
  /** Gets a function that loads the list again, for example after a new record was created. */
  rightPress?: (refresh: () => void) => void;
  /** Shows a search field with a button, in place of the list's own one. */
  isShowSearchButton?: boolean;
  /** Gets the record that the user has touched. Then the screen closes, unless this function has opened another one. */
  chooseBack?: (item: Row) => void;
  /** Marks records that are already chosen. */
  isChosen?: (item: Row) => boolean;
  /** Lets the user choose several records, for the actions in `buttons`. */
  choice?: Choice<Row>;
  /** `ActionButton`s at the bottom. */
  buttons?: () => ReactNode;
  /** The prefix for the test ids of the rows. The row's position follows it. */
  testID?: string;
}

/**
 * A screen on which the user chooses one or several records. `renderItem` may answer a text.
 *
 *     <SelectComponent<Goods> title="选择货品" onFetch={…} renderItem={({ name }) => name} chooseBack={chooseBack} />
 */
export function SelectComponent<Row>({
  title,
  onBack,
  rightTitle,
  rightPress,
  isShowSearchButton,
  chooseBack,
  isChosen,
  choice,
  buttons,
  testID,
  renderItem,
  ...list
}: Props<Row>) {
  const view = useRef<CommonList<Row>>(null);
  const [here] = useState(Router.here);

  const choose = (item: Row) => {
    if (!here.isOnTop()) return;
    chooseBack?.(item);
    if (here.isOnTop()) Router.pop();
  };

  const renderRow: ListSource<Row>['renderItem'] = (item, row) => {
    const isMarked = choice ? choice.has(item) : isChosen?.(item);
    const content = renderItem(item, row);
    return (
      <OnceTouch
        accessibilityRole={choice ? 'checkbox' : 'button'}
        aria-checked={choice && !!isMarked}
        aria-selected={!choice && isMarked}
        testID={testID && `${testID}-${row.index}`}
        activeOpacity={0.7}
        onceTouchTime={choice && 10}
        style={[styles.row, isMarked && styles.chosen]}
        onPress={() => (choice ? choice.toggle(item) : choose(item))}
      >
        {choice && (
          <Image source={isMarked ? Images.icon_seleted : Images.icon_unseleted} style={styles.tick} />
        )}
        <View style={styles.content}>
          {typeof content === 'string' ? <Text style={styles.text}>{content}</Text> : content}
        </View>
        {!choice && isMarked && <Image source={Images.icon_seleted} style={styles.tick} />}
      </OnceTouch>
    );
  };

  return (
    <>
      <NavigationBar
        title={title}
        onBack={onBack}
        rightTitle={rightTitle}
        onRight={() => rightPress?.(() => view.current?.onRefresh())}
      />
      {isShowSearchButton && (
        <SearchHeader placeholder={list.placeholder} search={text => view.current?.search(text)} />
      )}
      <CommonList<Row>
        pageSize={20}
        isShowSearch={!isShowSearchButton}
        rowKey={choice?.rowKey}
        {...list}
        ref={view}
        renderItem={renderRow}
      />
      {buttons && (
        <BottomBar>
          <Observer>{() => <>{buttons()}</>}</Observer>
        </BottomBar>
      )}
    </>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 47,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: 'white',
  },
  chosen: { backgroundColor: color.soft },
  tick: { width: 20, height: 20 },
  content: { flex: 1 },
  text: { color: color.text_routine_color, fontSize: 13, lineHeight: 20 },
});
