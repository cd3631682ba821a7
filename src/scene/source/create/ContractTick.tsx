import { observer } from 'mobx-react';
import { AgreementCheck } from '../../../components/AgreementCheck';
import { TestIds } from '../../../components/TestIds';
import type { CreateSourceStore } from '../../../store/source/CreateSourceStore';

export const ContractTick = observer(({ form }: { form: CreateSourceStore }) => (
  <AgreementCheck
    TypeId={form.contract ?? ''}
    isChecked={form.agreeMent}
    clickAgreenMentBack={form.clickAgreenMentBack}
    testID={TestIds.TestSource.contract}
  />
));
