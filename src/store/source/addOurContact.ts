import { AuthApi } from '../../api/AuthApi';
import type { AddOurContactInput } from '../../api/auth/OurContactServiceServiceProxy';
import { TROUBLE } from '../../api/Refusal';
import type { DealData } from '../../model/actions/DealData';
import { Validator } from '../../model/checks/Validator';
import { Toast } from '../../platform/Toast';

/** Adds a contact person to a carrier. */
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
    async lookUp() {
      const { items } = await AuthApi.getOurContactServiceProxy().getList(
        enterpriseId,
        contacts,
        mobileNo,
        0,
        20,
      );
      return items?.some(each => each.contacts === contacts && each.mobileNo === mobileNo) || undefined;
    },
    dealResponse(isAdded) {
      if (!isAdded) return Toast.fail(TROUBLE);
      Toast.info('添加成功');
      onAdded();
    },
    leadOn: isAdded => isAdded && onDone(input),
  };
}
