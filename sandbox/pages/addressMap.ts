import { layout } from './layout';

/**
 * Where a street address is found: the app names an area, the user touches the map, and the page tells the point with
 * its address.
 */
export const addressMapPage = () =>
  layout(
    '选择地址',
    `<style>
  body { display: flex; flex-direction: column; max-width: none; height: 100vh; padding: 0; overflow: hidden; }
  form { padding: 8px 16px; }
  input { padding: 8px 12px; font-size: 14px; }
  svg { flex: 1; min-height: 0; background: #e6ece3; touch-action: none; user-select: none; }
  .road { stroke: #fff; }
  .name { fill: #7d8879; font-size: 10px; }
  .district { fill: #333; font-size: 13px; font-weight: bold; text-anchor: middle; }
  p { margin: 0; padding: 10px 16px; font-size: 13px; line-height: 1.6; text-align: left; }
</style>
<form><input type="search" enterkeyhint="search" placeholder="搜索城市、区县" aria-label="搜索城市、区县"></form>
<svg role="img" aria-label="地图"></svg>
<p role="status">点击地图选择地址</p>
<script>
  const roads = ['人民路', '解放路', '工业大道', '迎宾大道', '建设路', '和平街', '新华路', '朝阳路', '长江路', '黄河路'];
  const svg = document.querySelector('svg');
  const field = document.querySelector('input');
  const SCALE = 3200;
  const BLOCK = 0.02;
  let spots = [];
  let middle = { lng: 120.2, lat: 36 };
  let chosen;

  const tell = message => {
    const text = JSON.stringify(message);
    window.ReactNativeWebView ? ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*');
  };
  const roadAt = at => roads[((at % roads.length) + roads.length) % roads.length];
  const place = ({ lng, lat }) => ({
    x: svg.clientWidth / 2 + (lng - middle.lng) * SCALE,
    y: svg.clientHeight / 2 - (lat - middle.lat) * SCALE * 1.24,
  });

  function draw() {
    const { clientWidth: width, clientHeight: height } = svg;
    const parts = [];
    const first = Math.ceil((middle.lng - width / 2 / SCALE) / BLOCK);
    for (let at = first; place({ lng: at * BLOCK, lat: 0 }).x < width; at++) {
      const { x } = place({ lng: at * BLOCK, lat: 0 });
      parts.push('<path class="road" stroke-width="' + (at % 3 ? 4 : 9) + '" d="M' + x + ' 0V' + height + '"/>');
      parts.push('<text class="name" x="' + (x + 6) + '" y="14">' + roadAt(at) + '</text>');
    }
    const lowest = Math.ceil((middle.lat - height / 2 / SCALE / 1.24) / BLOCK);
    for (let at = lowest; place({ lng: 0, lat: at * BLOCK }).y > 0; at++) {
      const { y } = place({ lng: 0, lat: at * BLOCK });
      parts.push('<path class="road" stroke-width="' + (at % 4 ? 4 : 9) + '" d="M0 ' + y + 'H' + width + '"/>');
      parts.push('<text class="name" x="4" y="' + (y - 6) + '">' + roadAt(at + 5) + '</text>');
    }
    for (const spot of spots) {
      const { x, y } = place(spot);
      parts.push('<text class="district" x="' + x + '" y="' + y + '">' + spot.districtName + '</text>');
    }
    if (chosen) {
      const { x, y } = place(chosen);
      parts.push('<path fill="#ffa632" stroke="#fff" stroke-width="2" d="M' + x + ' ' + y + 'l-11-18a13 13 0 1 1 22 0z"/>');
    }
    svg.innerHTML = parts.join('');
  }

  const distance = (a, b) => Math.hypot(a.lng - b.lng, (a.lat - b.lat) * 1.24);

  function choose(point) {
    if (!spots.length) return;
    const nearest = spots.reduce((best, spot) => (distance(point, spot) < distance(point, best) ? spot : best));
    const column = Math.round(point.lng / BLOCK);
    const row = Math.round(point.lat / BLOCK);
    const isOnColumn = Math.abs(point.lng / BLOCK - column) < Math.abs(point.lat / BLOCK - row);
    const [road, along] = isOnColumn ? [roadAt(column), point.lat] : [roadAt(row + 5), point.lng];
    const number = 1 + Math.floor((along / BLOCK - Math.floor(along / BLOCK)) * 400);
    const address = point.address || road + ' ' + number + ' 号';
    const { provinceName, cityName, districtName } = nearest;
    chosen = point;
    document.querySelector('p').textContent = provinceName + cityName + districtName + address;
    draw();
    tell({ point: { lng: point.lng, lat: point.lat }, address, provinceName, cityName, districtName });
  }

  async function show(text) {
    spots = await fetch('/baiduMap/spots?text=' + encodeURIComponent(text)).then(answer => answer.json());
    middle = { lng: spots[0].lng, lat: spots[0].lat };
    chosen = undefined;
    document.querySelector('p').textContent = '点击地图选择地址';
    draw();
  }

  let grip;
  svg.onpointerdown = event => {
    svg.setPointerCapture(event.pointerId);
    grip = { x: event.clientX, y: event.clientY, middle, isMoved: false };
  };
  svg.onpointermove = event => {
    if (!grip) return;
    const [right, down] = [event.clientX - grip.x, event.clientY - grip.y];
    grip.isMoved ||= Math.hypot(right, down) > 6;
    if (!grip.isMoved) return;
    middle = { lng: grip.middle.lng - right / SCALE, lat: grip.middle.lat + down / SCALE / 1.24 };
    draw();
  };
  svg.onpointerup = ({ clientX, clientY }) => {
    const { left, top, width, height } = svg.getBoundingClientRect();
    if (grip && !grip.isMoved)
      choose({
        lng: Number((middle.lng + (clientX - left - width / 2) / SCALE).toFixed(6)),
        lat: Number((middle.lat - (clientY - top - height / 2) / SCALE / 1.24).toFixed(6)),
      });
    grip = undefined;
  };

  field.onfocus = () => tell({ keybord: true });
  field.onblur = () => tell({ keybord: false });
  document.querySelector('form').onsubmit = async event => {
    event.preventDefault();
    field.blur();
    if (!field.value.trim()) return;
    await show(field.value);
    choose(spots[0]);
  };
  const hear = ({ data }) => typeof data === 'string' && data.replaceAll(',', '') && show(data);
  window.addEventListener('message', hear);
  document.addEventListener('message', hear);
  window.onresize = draw;
  show('');
</script>`,
  );
