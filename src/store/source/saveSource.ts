import dayjs from 'dayjs';
import { BillReview } from '../../api/BillReview';
import type { DealData } from '../../components/buttons/DealData';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { Events } from '../../platform/Events';
import { Toast } from '../../platform/Toast';
import type { CreateSourceForm } from './CreateSourceForm';
import { sourceOrderInput } from './sourceOrderInput';

const NO_RATE = '管理员还未为您设置服务费比例，请联系客服处理';
const TOO_EARLY = '提货时间不能小于当前时间';

/** What has to be chosen before a goods source can be saved, in the order of the form. */
function refusalOf(form: CreateSourceForm) {
  const { goods, unit, delivery, receiving, target } = form;
  const needsAddress = AuthFieldSettingStore.AreaName.isRequired;
  const thisHour = dayjs().format('YYYY-MM-DD HH:00:00');
  const checks: [isMissing: unknown, text: string][] = [
    [!goods?.id, '请选择货品'],
    [!unit?.unitCompany, '请选择货品单位'],
    [!delivery.unit?.id, '请选择提货单位'],
    [!form.isTaxFree && !form.tax, '请选择是否含服务费'],
    [!delivery.person?.name, '请选择提货单位联系人'],
    [needsAddress && !delivery.address?.id, '请选择提货单位地址'],
    [!receiving.unit?.id, '请选择收货单位'],
    [!receiving.person?.name, '请选择收货单位联系人'],
    [needsAddress && !receiving.address?.id, '请选择收货单位地址'],
    [!target?.name || !target.value, '请选择发布对象'],
    [form.deliverDate && form.deliverDate < thisHour, TOO_EARLY],
    [form.contract && !form.agreeMent, '请同意货物委托合同'],
  ];
  return checks.find(([isMissing]) => isMissing)?.[1];
}

/** A fee can be included only where the platform has set one for the shipper. */
async function hasRate(form: CreateSourceForm) {
  if (form.isTaxFree || form.tax !== '含服务费') return true;
  const rate = form.taxRate.value === undefined ? await form.taxRate.load() : form.taxRate.value;
  return rate !== null && rate >= 0;
}

/** Asks for what the platform demands of both ends and their address books lack: one thing at a press. */
function isComplete({ delivery, receiving }: CreateSourceForm) {
  if (LogisticsSettingStore.isShowIdCardNo && !receiving.unit?.idCardNo) {
    receiving.demand('idCardNo');
    return false;
  }
  const unnamed = [delivery, receiving].find(({ isUnnamed }) => isUnnamed);
  unnamed?.demand('addressAbbreviation');
  return !unnamed;
}

/** Saves the form as a new goods source, or as the draft that it edits. `onSaved` gets the id of the source. */
export async function saveSource(
  form: CreateSourceForm,
  onSaved: (id: string) => void,
): Promise<DealData<string> | undefined> {
  const refusal = refusalOf(form) ?? ((await hasRate(form)) ? undefined : NO_RATE);
  if (refusal) {
    Toast.fail(refusal);
    // A copy brings the date of its original along, far down in the form: lead the user there.
    if (refusal === TOO_EARLY) throw [{ MemberNames: ['orderRequire.deliveryTime'], ErrorMessage: refusal }];
    return;
  }
  if (!isComplete(form)) return;

  const input = sourceOrderInput(form);
  const { billId, status } = form;
  const service = BillReview.getSourceOrderService();
  Toast.loading('正在提交···');
  return {
    requestPromise: () =>
      status === 'update'
        ? service.editOrder({ ...input, billId, saveHistory: true })
        : service.createOrder(input),
    dealResponse(id) {
      form.rememberUnit();
      Toast.info('创建货源成功！');
      Events.emit('updateList', input.assignMode);
      onSaved(id);
    },
  };
}
