import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { chooseDocument } from '../../platform/Documents';
import { Toast } from '../../platform/Toast';
import { FilePickerRow } from './FilePickerRow';

jest.mock('../../platform/Documents', () => ({ chooseDocument: jest.fn() }));

test('the user is told if the phone cannot read the chosen document', async () => {
  jest.mocked(chooseDocument).mockRejectedValue(new Error('The file is in the cloud'));
  render(<FilePickerRow />);
  fireEvent.press(screen.getByText('上传附件'));
  await waitFor(() => expect(Toast.current?.text).toBe('文件读取失败，请重新选择'));
});
