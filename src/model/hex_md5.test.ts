import { hex_md5 } from './hex_md5';

test('a pay password is digested as its text', () => {
  expect(hex_md5('123456')).toBe('e10adc3949ba59abbe56e057f20f883e');
});
