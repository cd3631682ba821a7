/*
 * Runs raw texts through the filter and compares what is left, with the default field settings
 * loaded first because some checks read their rule from that store. Hiding the toast after each
 * case lets the last test start without one.
 */
import { Toast } from '../../platform/Toast';
import { AuthFieldSettingStore } from '../settings/AuthFieldSettingStore';
import { DefaultAuthFieldSettings } from '../settings/DefaultAuthFieldSettings';
import { type FieldType, OcrFieldFilter } from './OcrFieldFilter';

beforeAll(() => AuthFieldSettingStore.refreshData(DefaultAuthFieldSettings));
afterEach(Toast.hide);

// "2019年5月10日" and "49.12345" lose no character to the filter; it is the field's rule that refuses
// them. The long identity number is cut to 18 characters before its check.
test.each<[FieldType, string | undefined, string]>([
  ['营业执照注册日期', '2019-05-10 00:00:00', '2019-05-10'],
  ['营业执照注册日期', '于2019-05-10', '2019-05-10'],
  ['营业执照注册日期', '2019年5月10日', ''],
  ['身份证号', '公民身份号码 37010219800115203X99', '37010219800115203X'],
  ['身份证号', '3701', ''],
  ['企业名称', '青岛ABC（黄岛） 物流有限公司', '青岛ABC（黄岛）物流有限公司'],
  ['法人姓名', '买买提·艾力', '买买提·艾力'],
  ['车辆品牌', '解放牌 CA-4250+', '解放牌CA-4250+'],
  ['总质量', '49000kg', '49000'],
  ['总质量', '49.12345', ''],
  ['注册地', '山东省 青岛市', '山东省青岛市'],
  ['司机姓名', undefined, ''],
])('%s read as %s becomes "%s"', (field, text, cleaned) => {
  expect(OcrFieldFilter.filterOcrData(text, field)).toBe(cleaned);
});

test('only an unreadable company name shows a toast', () => {
  OcrFieldFilter.filterOcrData('', '法人姓名');
  expect(Toast.current).toBeUndefined();
  OcrFieldFilter.filterOcrData('', '企业名称');
  expect(Toast.current?.text).toContain('企业名称');
});
