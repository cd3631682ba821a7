import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { CommonModal } from '../../../components/dialogs/CommonModal';
import { BaseInputText } from '../../../components/forms/CommonRow/BaseInputText';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { Styles } from '../../../components/Styles';
import { ThemeColors } from '../../../components/ThemeColors';
import { Validator } from '../../../model/checks/Validator';
import { Toast } from '../../../platform/Toast';
import type { SourceSide } from '../../../store/source/SourceSide';

/**
 * The dialog for data that the platform requires, but that is missing in the address book. If the user cancels, he
 * must choose another company.
 */
export const CompleteSide = observer(({ side }: { side: SourceSide }) => {
  const modal = useRef<CommonModal>(null);
  const [missing] = side.missing;

  useEffect(() => {
    if (!missing) return modal.current?.hideModal();
    const party = side.type === 'delivery' ? '提货' : '收货';
    const entry = observable({ address: side.address?.address ?? '', text: '' });
    const isNumber = missing === 'idCardNo';

    const save = () => {
      const isValid = isNumber ? !!entry.text : Validator.checkShortAddress(entry.text);
      if (isValid) return side.complete(entry.text);
      Toast.show(isNumber ? '请输入证件号' : '请输入3-9位地址简称！');
    };
    modal.current?.showModal({
      type: 'alert',
      title: `完善${party}${isNumber ? '信息' : '地址简称'}`,
      content: isNumber ? (
        <View style={styles.box}>
          <BaseInputText
            accessibilityLabel="证件号"
            placeholder="请输入企业统一社会信用代码或个人证件号码"
            maxLength={20}
            autoCapitalize="characters"
            regular={Validator.creditCodeNoTip}
            onChangeText={text => runInAction(() => Object.assign(entry, { text }))}
          />
        </View>
      ) : (
        <View style={styles.rows}>
          <CommonRow
            values={entry}
            array={[
              { rowType: 'input', name: 'address', label: '详细地址', editable: false, multiline: true },
              {
                rowType: 'input',
                name: 'text',
                label: '详细地址简称',
                isStar: true,
                maxLength: 9,
                isChineseInput: true,
                placeholder: '请输入3-9个汉字的地址简称',
              },
            ]}
          />
        </View>
      ),
      btnAutoHide: false,
      onSubmit: save,
      onCancel: side.clear,
    });
  }, [missing, side]);

  return <CommonModal ref={modal} />;
});

const { color } = ThemeColors;

const styles = Styles.create({
  box: { flexDirection: 'row', width: 280, height: 44, borderBottomWidth: 1, borderColor: color.row_line },
  rows: { width: 318, marginHorizontal: -20 },
});
