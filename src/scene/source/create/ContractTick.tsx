import { observer } from 'mobx-react';
import { AgreementCheck } from '../../../components/AgreementCheck';
import { TestIds } from '../../../components/TestIds';
import type { CreateSourceForm } from '../../../store/source/CreateSourceForm';

export const ContractTick = observer(({ form }: { form: CreateSourceForm }) => (
  <AgreementCheck
    TypeId={form.contract ?? ''}
    isChecked={form.agreeMent}
    clickAgreenMentBack={form.clickAgreenMentBack}
    testID={TestIds.TestSource.contract}
  />
));
