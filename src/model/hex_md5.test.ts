import { hex_md5 } from './hex_md5';

test('the digest of a pay password is the MD5 of its text', () => {
  expect(hex_md5('123456')).toBe('e10adc3949ba59abbe56e057f20f883e');
});
