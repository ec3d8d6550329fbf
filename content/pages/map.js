// What lies over the world map: the way back, the title, and how to move. Everything else lets the pointer through to the map.

const mapStyles = {
  corner: { free: true, left: 64, top: 30, gap: 20, mobile: { top: 25 } },
  back: { width: 160, minWidth: 0, height: 60, mobile: { width: 190, height: 80 } }, // as on every other screen
  hint: { free: true, right: 40, bottom: 36, padding: "22 10", background: "night 80%", border: "brass 38%", cut: "cut" },
  title: { height: 60, padding: "28 0", justify: "center", background: "night 80%", border: "brass 38%", cut: "cut", mobile: { height: 80 } },
};

function WorldMap() {
  useEffect(() => bridge.NotifyReady(), []);
  const device = useGlobal("device");
  const hint = device === "Gamepad" ? tr("左摇杆移动 · 右摇杆缩放", "Left stick to move · Right stick to zoom")
    : device === "Touch" || useGlobal("mobile") ? tr("拖动以移动 · 双指缩放", "Drag to move · Pinch to zoom")
    : tr("拖动或按方向键移动 · 滚轮或 + − 键缩放", "Drag or arrow keys to move · Wheel or + and − to zoom");
  const isLoading = useGlobal("mapLoading");
  return h("box", { style: { grow: 1, justify: "center", align: "center" } },
    isLoading && h("box", { key: "loading", style: mapStyles.title }, h(Text, null, tr("正在展开地图…", "Unrolling the map…"))),
    h(Row, { key: "corner", style: mapStyles.corner },
      h(Button, { text: tr("返回", "Back"), plain: true, style: mapStyles.back, onClick: () => bridge.Back() }),
      h("box", { style: mapStyles.title }, h(Heading, { style: { lines: 1 } }, tr("世界地图", "World Map")))),
    h("box", { key: "hint", style: mapStyles.hint }, h(Note, { style: { lines: 1 } }, hint)));
}

mount(WorldMap);
