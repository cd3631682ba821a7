/** Escapes the text of a user for HTML. */
export const escaped = (text: string) => text.replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`);

/** The common layout of all web pages. */
export const layout = (title: string, body: string) => `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body { margin: 0 auto; max-width: 640px; padding: 20px; color: #333; background: #fff;
    font: 15px/1.8 -apple-system, "PingFang SC", "Microsoft YaHei", "Noto Sans CJK SC", sans-serif; }
  h1 { font-size: 19px; text-align: center; margin: 4px 0 2px; }
  h2 { font-size: 16px; margin: 22px 0 4px; }
  p { margin: 0 0 8px; text-align: justify; }
  .date { text-align: center; color: #999; font-size: 13px; }
  ul { list-style: none; padding: 0; }
  li a { display: block; padding: 13px 0; border-bottom: 1px solid #eee; color: #333; text-decoration: none; }
  input { display: block; box-sizing: border-box; width: 100%; padding: 11px; border: 1px solid #ddd;
    border-radius: 8px; font: inherit; }
  [role=alert] { color: #d9604f; }
  button { display: block; width: 100%; margin: 14px 0; padding: 11px; border: 0; border-radius: 22px;
    font: inherit; font-weight: bold; color: #fff; background: #ffa632; }
  button.plain { font-weight: normal; color: #666; background: #f2f2f2; }
</style>
</head>
<body>
${body}
</body>
</html>`;
