// The panel over a sandbox duel: life points, cards for any zone, and other boards.

const { fill, line } = sandboxStyles;
const panelWidth = 500;
const panelMaxTop = 1000;
const home = { x: 10, y: 10 };
const openedStyle = {
  free: true, width: panelWidth, minHeight: 952, padding: 16, gap: 6, // as far down as the totals and steps that it covers
  mobile: { minHeight: 0, padding: 8, gap: 2 }, // on phones it would cover the player's name
};
// Beside the menu button, and like it.
const collapsedStyle = { free: true, left: 190, top: 10, height: 48, border: "brass 70%", borderWidth: 1.5, cut: "cutSmall", mobile: { left: 205 } };
const zones = ["Hand", "MonsterZone", "SpellTrapZone", "FieldZone", "Grave", "Banish", "Deck", "Extra", "PendulumZone", "XyzMaterial"];
const burstGapMs = 150;

function slotsOf(zone) {
  const row = ["1", "2", "3", "4", "5"];
  const monsters = [...row, tr("左额外怪兽区", "Left extra"), tr("右额外怪兽区", "Right extra")];
  return {
    MonsterZone: monsters, XyzMaterial: monsters, SpellTrapZone: row, PendulumZone: [tr("左侧", "Left"), tr("右侧", "Right")],
    Deck: [tr("卡组顶", "On top"), tr("卡组底", "At the bottom"), tr("洗入", "Shuffled in")],
  }[zone] || [];
}

function AddCard({ player, isReady }) {
  const [code, setCode] = useState(0);
  const [zone, setZone] = useState("Hand");
  const [slot, setSlot] = useState(0);
  const [faceDown, setFaceDown] = useState(false);
  const [defense, setDefense] = useState(false);
  const slots = slotsOf(zone).map((text, id) => ({ id, text }));
  const chooseZone = id => {
    setZone(id);
    setSlot(0);
  };
  return [
    h(SandboxSearch, { key: "search", rows: useGlobal("mobile") ? 2 : 3, chosen: code, handlers: card => ({
      onClick: () => setCode(card.code), onPointerDown: e => e.button === "right" && bridge.ShowCard(card.code),
    }) }),
    h(Row, { key: "place", style: { gap: 8 } },
      h(Choice, { title: tr("区域", "Zone"), options: zones.map(id => ({ id, text: sandboxZoneName(id) })), now: zone, onChange: chooseZone, style: fill }),
      h(Choice, { title: tr("位置", "Slot"), options: slots, now: slot, onChange: setSlot, disabled: slots.length === 0, style: fill })),
    h(Row, { key: "position", style: { gap: 8 } },
      h(Check, { text: tr("里侧表示", "Face down"), isOn: faceDown, onChange: setFaceDown }),
      h(Check, { text: tr("守备", "Defense"), isOn: defense, onChange: setDefense, disabled: zone !== "MonsterZone" })),
    h(Row, { key: "add", style: { gap: 8 } },
      h(SandboxReadButton, { code }),
      h(Button, {
        text: tr("加入这张卡", "Add the Card"), disabled: !code || !isReady, style: fill,
        onClick: () => bridge.AddCard(player, code, zone, slot, faceDown, defense),
      })),
  ];
}

function LifePoints({ player, status }) {
  const [wanted, want] = useState(8000);
  return [
    h(Row, { key: "set", style: { gap: 8 } },
      h(Text, { style: [fill, line] }, `LP ${status.lifePoints ? status.lifePoints[player] : ""}`),
      h(SandboxNumber, { name: "life", value: wanted, onChange: want }),
      h(SandboxButton, { text: tr("设定基本分", "Set LP"), disabled: !status.ready, onClick: () => bridge.SetLifePoints(player, wanted) })),
    h(Row, { key: "unlimited", style: { gap: 8, justify: "spaceBetween" } },
      h(Check, { text: tr("双方基本分补至", "Top both up to"), isOn: status.unlimited, onChange: bridge.SetUnlimited }),
      h(SandboxNumber, { name: "target", value: status.unlimitedTarget, onChange: bridge.SetUnlimitedTarget })),
  ];
}

function DevPanel() {
  useEffect(() => bridge.NotifyReady(), []);
  const status = useData(() => JSON.parse(bridge.GetStatusJson()));
  const width = useGlobal("width");
  const [player, setPlayer] = useState(0);
  const [at, move] = useState(home);
  const [isDragged, drag] = useState(false);
  const [showsSaved, showSaved] = useState(false);
  useEffect(() => {
    if (!isDragged) return undefined;
    bridge.BeginDrag();
    let now = at;
    const timer = setInterval(() => {
      const [dx, dy] = bridge.DragDelta().split(",").map(Number);
      move(now = { x: Math.max(0, Math.min(width - panelWidth, now.x + dx)), y: Math.max(0, Math.min(panelMaxTop, now.y + dy)) });
    }, 16);
    return () => clearInterval(timer);
  }, [isDragged]);
  const leaveWith = act => {
    showSaved(false);
    act();
  };
  const burst = () => bridge.DevBurst(sandboxSavedBoards().map(board => board.file).join(), burstGapMs);
  const isRefused = status.message !== "" && status.warning !== null;

  if (status.collapsed) {
    return h("box", { style: { grow: 1 } },
      h(SandboxButton, {
        text: tr("编辑场面", "Edit Board"), onClick: () => bridge.SetCollapsed(false), style: collapsedStyle, textStyle: sandboxStyles.line,
      }));
  }
  return h("box", { style: { grow: 1 } },
    h("box", { class: "panel", onPointerDown: () => {}, style: [panelStyle, openedStyle, { left: at.x, top: at.y }] },
      h(Row, { style: { gap: 8 } },
        h("box", { class: "grip", onPointerDown: () => drag(true), onPointerUp: () => drag(false), style: [fill, { height: 52, justify: "center" }] },
          h(Text, { style: [line, { color: status.ready ? "ready" : "attention" }] },
            status.ready ? tr("可以编辑", "Ready for edits") : tr("请等到主要阶段", "Wait for a Main Phase"))),
        h(SandboxButton, { text: tr("隐藏面板", "Hide"), onClick: () => bridge.SetCollapsed(true) })),
      h(SandboxSideTabs, { player, onChange: setPlayer }),
      h(LifePoints, { player, status }),
      h(AddCard, { player, isReady: status.ready }),
      h(Row, { style: { gap: 8 } },
        h(SandboxButton, { text: tr("其他场面", "Other Boards"), onClick: () => showSaved(true), style: fill }),
        h(SandboxButton, { text: tr("重绘", "Redraw"), disabled: !status.ready, onClick: () => bridge.ForceReload(), style: fill })),
      status.message && h(Note, { style: [{ lines: 4 }, isRefused && { color: "attention" }] }, status.message)),
    showsSaved && h(SandboxBoardsDialog, {
      onClose: () => showSaved(false),
      onPick: ({ file }) => leaveWith(() => bridge.LaunchSaved(file)),
      buttons: [
        h(Check, { key: "lock", text: tr("保持面板打开", "Keep the panel open"), isOn: status.locked, onChange: bridge.SetLockOpen }),
        h(Button, { key: "burst", text: tr("连续启动测试", "Burst Test"), plain: true, onClick: () => leaveWith(burst) }),
      ],
    }));
}

mount(DevPanel);
