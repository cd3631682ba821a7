import { fireEvent, render, screen } from '@testing-library/react-native';
import { CommonRow } from '../../components/forms/CommonRow/CommonRow';
import { CreateEnterpriseDriverStore } from './CreateEnterpriseDriverStore';

test('the name keeps the spaces of unfinished pinyin: if they disappeared, the phone would end the input', () => {
  const form = new CreateEnterpriseDriverStore({});
  render(<CommonRow values={form.values} array={form.rows} />);
  const field = screen.getByLabelText('真实姓名');
  fireEvent.changeText(field, 'zhang s');
  expect([field.props.value, form.values.name]).toEqual(['zhang s', 'zhangs']);
});
