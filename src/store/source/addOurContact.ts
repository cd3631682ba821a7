import { AuthApi } from '../../api/AuthApi';
import type { AddOurContactInput } from '../../api/auth/OurContactServiceServiceProxy';
import { TROUBLE } from '../../api/Refusal';
import type { DealData, Once } from '../../model/actions/DealData';
import { Validator } from '../../model/checks/Validator';
import { Toast } from '../../platform/Toast';

/** A colleague may add the same person, so the newest contact is shown to the user. */
export const onceContact = (
  enterpriseId: string,
  { name, phone }: { name: string; phone: string },
): Once => ({
  name: `添加联系人${name}`,
  async newest() {
    const service = AuthApi.getOurContactServiceProxy();
    const [listed] = (await service.getList(enterpriseId, name, phone, 0, 1)).items ?? [];
    return listed && listed.contacts + listed.mobileNo;
  },
});

export function addOurContact(
  { id: enterpriseId, name: enterpriseName }: { id: string; name: string },
  { name: contacts, phone: mobileNo }: { name: string; phone: string },
  onAdded: () => void,
  onDone: (contact: AddOurContactInput) => void,
): DealData<boolean> | undefined {
  if (!contacts || !mobileNo) {
    Toast.fail('请完善信息');
    return;
  }
  if (!Validator.name(contacts)) {
    Toast.fail('联系人必须是中文和实心圆点，长度2-20个字符!');
    return;
  }
  if (!Validator.phone(mobileNo)) return;

  const input = { enterpriseId, enterpriseName, contacts, mobileNo, contactAddress: '/' };
  Toast.loading('添加中...');
  return {
    requestPromise: () => AuthApi.getOurContactServiceProxy().addOurContact(input),
    dealResponse(isAdded) {
      if (!isAdded) return Toast.fail(TROUBLE);
      Toast.info('添加成功');
      onAdded();
    },
    leadOn: isAdded => isAdded && onDone(input),
  };
}
