import { observer } from 'mobx-react';
import { View } from 'react-native';
import { AgreementCheck } from '../../../components/AgreementCheck';
import { Styles } from '../../../components/Styles';
import { TestIds } from '../../../components/TestIds';
import type { CreateSourceForm } from '../../../store/source/CreateSourceForm';

export const ContractTick = observer(({ form }: { form: CreateSourceForm }) => (
  <View style={styles.row}>
    <AgreementCheck
      TypeId={form.contract ?? ''}
      isChecked={form.agreeMent}
      clickAgreenMentBack={form.clickAgreenMentBack}
      testID={TestIds.TestSource.contract}
    />
  </View>
));

const styles = Styles.create({ row: { paddingHorizontal: 16, backgroundColor: 'white' } });
