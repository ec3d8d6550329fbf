// The first thing that a player sees: where to go, which version this is, and whether there is a newer one.

const icons = {
  solo: "M12 3 L19 7 V13 C19 17 16 20 12 21 C8 20 5 17 5 13 V7 Z M12 8 V16 M8.5 12 H15.5",
  people: "M8 11 A3 3 0 1 0 8 5 A3 3 0 1 0 8 11 M2.5 19 C2.5 15.5 5 14 8 14 C11 14 13.5 15.5 13.5 19 M16 11.5 A2.6 2.6 0 1 0 15 6.4 M16 14 C19 14 21.5 15.5 21.5 19",
  decks: "M4 7 H13 V20 H4 Z M7 7 V4 H17 V17 H13 M17 6 L21 7 L18 18",
  replay: "M5 12 A7 7 0 1 0 8 6.3 M8.5 2.5 L8 6.5 L12 7 M10.5 9.5 L15 12 L10.5 14.5 Z",
  sandbox: "M4 4 H20 V20 H4 Z M4 12 H20 M12 4 V20 M7 7 H9 V9 H7 Z",
  settings: "M4 7 H13 M17 7 H20 M15 5 V9 M4 12 H7 M11 12 H20 M9 10 V14 M4 17 H14 M18 17 H20 M16 15 V19",
  lessons: "M12 6 C9 4 6 4 3 5 V18 C6 17 9 17 12 19 C15 17 18 17 21 18 V5 C18 4 15 4 12 6 Z M12 6 V19",
  leave: "M10 4 H5 V20 H10 M10 12 H20 M16 8 L20 12 L16 16",
  cutins: "M3 6 H21 V18 H3 Z M3 14 L21 9 M7 6 V8 M17 18 V16",
  companions: "M12 12.5 C9 12.5 6.5 15.5 7 18 C7.5 20.5 10 19.5 12 19.5 C14 19.5 16.5 20.5 17 18 C17.5 15.5 15 12.5 12 12.5 Z M4.6 9.4 v1.6 M9.4 5 v2 M14.6 5 v2 M19.4 9.4 v1.6",
  arrow: "M8 5 L15 12 L8 19",
  renew: "M12 4 V15 M7 10.5 L12 15.5 L17 10.5 M5 20 H19",
};

const lessons = { id: "GoLessons", icon: icons.lessons, title: ["学习决斗", "Learn to Play"], note: ["短小的课程，从第一次攻击开始", "Short lessons, one rule at a time"] };
const progressNote = ["已解开 {0} / {1}", "{0} of {1} solved"];

const modes = [
  { id: "GoSolo", icon: icons.solo, title: ["单人决斗", "Solo"], note: ["与荒原上的决斗者过招", "Duel the folk of the moor"] },
  { id: "GoMultiplayer", icon: icons.people, title: ["联机对战", "Multiplayer"], note: ["与朋友或陌生人同桌", "Sit down with friends and strangers"] },
  { id: "GoDecks", icon: icons.decks, title: ["卡组", "Decks"], note: ["组建、试抽、整理", "Build, test and sort them"] },
  { id: "GoReplays", icon: icons.replay, title: ["回放", "Replays"], note: ["重温过去的决斗", "See old duels again"] },
  { id: "GoSandbox", icon: icons.sandbox, title: ["沙盒", "Sandbox"], note: ["摆好场面再开局", "Lay out a board and play it"] },
  { id: "GoSettings", icon: icons.settings, title: ["系统设置", "Settings"], note: ["画面、声音、语言", "Picture, sound, language · 语言"] },
];

const modeStyle = {
  width: 640, height: 92, shrink: 0, direction: "row", align: "center", gap: 22, padding: "22 0 26 0", cut: "cut",
  background: "panelTop 88%", border: "brass 30%", transition: 0.16,
  hovered: { background: "raised 94%", border: "brassLight", shift: [18, 0] },
  pressed: { background: "panelFoot", border: "brass", shift: [10, 0] },
  mobile: { height: 102 },
};
/** What a player looks at now and then. */
const sideModes = [
  { id: "GoCutins", icon: icons.cutins, title: ["特写", "Cut-ins"] },
  { id: "GoCompanions", icon: icons.companions, title: ["伙伴", "Companions"] },
];

const tightStyle = { height: 80, mobile: { height: 86 } };
const tightTitleStyle = { fontSize: 31, mobile: { fontSize: 36 } };
/** The look of the first button, which most players want. */
const leadStyle = {
  background: "brassLight", backgroundFoot: "brassFoot", border: "brassLight", light: 0.91, shadow: "shade", shadowBlur: 8,
  hovered: { background: "brassLight", border: "brassLight", light: 1, shift: [18, 0] },
  pressed: { background: "brassLight", border: "brassLight", light: 0.74, shift: [10, 0] },
};
const leadBadge = { background: "ink 88%", hovered: { background: "ink", border: "ink" } };
const leadText = { color: "ink" };
const leadIcon = { color: "brassLight", hovered: { color: "brassLight" } };

const badgeStyle = {
  width: 54, height: 54, shrink: 0, justify: "center", align: "center", cut: "cutSmall", background: "well 80%", border: "brass 55%",
  transition: 0.16, hovered: { background: "brass", border: "brassLight" },
};
const modeTitleStyle = { font: "Title", fontSize: 34, color: "ivory", lines: 1, mobile: { fontSize: 40 } };
const modeNoteStyle = { fontSize: "textSmall", color: "quiet", lines: 1, mobile: { fontSize: "text" } };
const arrowStyle = { color: "brassLight", opacity: 0, shift: [-14, 0], transition: 0.16, hovered: { opacity: 1, shift: [0, 0] } };
const badgeIconStyle = { color: "brassLight", transition: 0.16, hovered: { color: "ink" } };

function Mode({ mode, place, isTight }) {
  const leads = place === 0;
  const entering = useMemo(() => ({ entering: { opacity: 0, shift: [-70, 0], transition: 0.4, delay: 0.08 + place * 0.05 } }), []);
  const open = () => {
    playSound("SE_MENU_DECIDE");
    bridge[mode.id]();
  };
  return h("box", { style: entering },
    h("box", { class: "mode", autoFocus: leads, main: leads, onClick: open, onFocus: playSelect, onPointerEnter: playSelect, style: [modeStyle, isTight && tightStyle, leads && leadStyle] },
      h("box", { style: [badgeStyle, leads && leadBadge] }, h(Icon, { path: mode.icon, size: 34, style: [badgeIconStyle, leads && leadIcon] })),
      h("box", { style: { grow: 1, basis: 0 } },
        h("text", { style: [modeTitleStyle, isTight && tightTitleStyle, leads && leadText] }, tr(...mode.title)),
        h("text", { style: [modeNoteStyle, leads && leadText] }, (mode.values || []).reduce((text, value, place) => text.replace(`{${place}}`, value), tr(...mode.note)))),
      h(Icon, { path: icons.arrow, size: 34, style: [arrowStyle, leads && leadText] })));
}

function playSelect() {
  playSound("SE_MENU_SELECT_01");
}

// Three cards under the lamp, seen from behind until their pictures have come

const rays = Array.from({ length: 16 }, (_, i) => {
  const [x, y] = [Math.cos(i * Math.PI / 8), Math.sin(i * Math.PI / 8)];
  const end = i % 4 === 0 ? 11 : i % 2 === 0 ? 8.6 : 6.4;
  return `M${12 + 4.4 * x} ${12 + 4.4 * y} L${12 + end * x} ${12 + end * y}`;
}).join(" ") + " M12 8.6 L15.4 12 L12 15.4 L8.6 12 Z M12 10.2 L13.8 12 L12 13.8 L10.2 12 Z";

const backStyle = {
  grow: 1, background: "raised", backgroundFoot: "felt", border: "brass", borderWidth: 4, cut: [16, 16, 16, 16], shadow: "#000000 70%", shadowBlur: 16,
  justify: "center", align: "center",
};
const inlayStyle = { free: true, left: 18, right: 18, top: 18, bottom: 18, border: "brass 60%", borderWidth: 2, cut: [20, 20, 20, 20] };

/** The cards to show until the player has decks of their own. */
const fan = [
  { code: 74677422, x: -300, y: -46, turn: 11 },
  { code: 70902743, x: 300, y: -46, turn: -11 },
  { code: 89631139, x: 0, y: 0, turn: 0 },
];

function FanCard({ card, place }) {
  const style = useMemo(() => ({
    free: true, left: 330, top: 150, width: 370, height: 540, shift: [card.x, card.y], turn: card.turn, transition: 0.3,
    hovered: { shift: [card.x * 1.04, card.y + 34], turn: card.turn * 0.5, scale: 1.04 },
    entering: { opacity: 0, shift: [card.x * 0.3, card.y - 160], turn: card.turn * 0.2, transition: 0.7, delay: 0.15 + place * 0.1 },
  }), []);
  return h("box", { class: "fan", onPointerEnter: () => {}, style },
    h("box", { style: backStyle },
      h("box", { style: inlayStyle }),
      h("icon", { path: rays, weight: 0.16, style: { width: 300, height: 300, color: "brass 85%" } }),
      h("picture", { of: "face:" + card.code, style: { free: true, left: 0, right: 0, top: 0, bottom: 0, fit: "stretch" } })));
}

const fanWidth = 1030;

/** The cards beside the buttons, as large as the screen has room for, or not at all. */
function Fan() {
  const width = useGlobal("width");
  const scale = Math.min(1, (width - 840) / (fanWidth + 50));
  const style = useMemo(() => (
    { free: true, right: 70 * scale, top: 120, width: fanWidth, height: 860, scale, shift: [(1 - scale) * fanWidth / 2, 0] }
  ), [scale]);
  const own = useData(() => JSON.parse(bridge.GetShowcaseJson()));
  const cards = own.length < fan.length ? fan : fan.map((card, place) => ({ ...card, code: own[(place + 1) % fan.length] })); // the first one lies in the middle
  const hasWallpaper = useData(() => bridge.HasWallpaper()); // whose figure stands there
  return scale < 0.4 || hasWallpaper ? null : h("box", { style }, cards.map((card, place) => h(FanCard, { key: place + ":" + card.code, card, place })));
}

// Below

const busy = ["Checking", "Downloading", "Verifying", "HandingOff"];

/** The state of an update. Its progress raises no event, so it is polled while the update runs. */
function UpdateBox() {
  const version = useGlobal("dataVersion");
  const [, look] = useState(0);
  const status = bridge.GetUpdateStatus();
  const isBusy = busy.includes(status);
  useEffect(() => {
    const timer = setInterval(() => look(times => times + 1), isBusy ? 200 : 1000);
    return () => clearInterval(timer);
  }, [isBusy, version]);
  if (!bridge.IsUpdateAvailable()) return null;
  const words = {
    Downloading: tr("正在下载…", "Downloading…"), Verifying: tr("正在校验…", "Checking the download…"),
    HandingOff: tr("正在安装…", "Installing…"), Failed: tr("更新失败，请重试。", "That did not work. Try again?"),
  }[status] || tr("有新版本可用", "A new version is here");
  return h("box", { class: "update", style: updateStyle },
    h(Icon, { path: icons.renew, size: 40 }),
    h("box", { style: { grow: 1, basis: 0, gap: 6 } },
      h(Text, { style: { lines: 1 } }, tr("版本", "Version") + " " + bridge.GetUpdateVersion()),
      status === "Downloading" ? h(Progress, { share: bridge.GetUpdateProgress() }) : h(Note, { style: status === "Failed" && { color: "refusal" } }, words)),
    !isBusy && h(Button, { text: bridge.CanInstallUpdate() ? tr("更新", "Update") : tr("打开网页", "Web Page"), style: { minWidth: 150 }, onClick: () => { bridge.TriggerUpdate(); look(times => times + 1); } }));
}

const updateStyle = {
  width: 640, minHeight: 104, direction: "row", align: "center", gap: 20, padding: "24 18", background: "panelTop 92%", border: "brass 55%", cut: "cut",
  shadow: "shade", shadowBlur: 12, entering: { opacity: 0, shift: [80, 0], transition: 0.35 },
};
const quietButtonStyle = {
  direction: "row", align: "center", gap: 12, padding: "18 10", cut: "cutSmall", background: "panelTop 88%", transition: "quick",
  hovered: { background: "raised 94%" }, pressed: { background: "panelFoot" },
};

/** A small button below the modes. */
function QuietButton({ class: name, icon, text, onClick }) {
  return h("box", { class: name, onClick, style: quietButtonStyle },
    h(Icon, { path: icon, size: 30, style: { color: "quiet", transition: "quick", hovered: { color: "brassLight" } } }),
    h(Text, { style: { color: "quiet", lines: 1, transition: "quick", hovered: { color: "ivory" } } }, text));
}

const versionStyle = { font: "Narrow", fontSize: "textSmall", color: "ivory", textShadow: "#000000 80%" };

function MainMenu() {
  useEffect(() => bridge.NotifyReady(), []);
  const learned = useData(() => JSON.parse(bridge.GetLessonsJson()));
  const shown = !learned ? modes : [learned.solved ? { ...lessons, note: progressNote, values: [learned.solved, learned.count] } : lessons, ...modes];
  return h("box", { style: { grow: 1, padding: "96 44 96 40", justify: "spaceBetween" } },
    h(Fan),
    h("picture", { of: "logo", style: { width: 660, height: 180, margin: [-10, 0, 0, 0] } }),
    h("box", { style: { gap: 14, align: "start" } }, shown.map((mode, place) => h(Mode, { key: mode.id, mode, place, isTight: !!learned }))),
    h("box", { style: { direction: "row", align: "end", justify: "spaceBetween", gap: 20, minHeight: 104 } },
      h("box", { style: { direction: "row", align: "center", gap: 20, shrink: 0 } },
        h(QuietButton, { class: "leave", icon: icons.leave, text: tr("退出游戏", "Leave"), onClick: () => bridge.Quit() }),
        sideModes.map(mode => h(QuietButton, { key: mode.id, class: "side-mode", icon: mode.icon, text: tr(...mode.title), onClick: () => bridge[mode.id]() })),
        h("text", { style: versionStyle }, bridge.GetVersionLabel())),
      h(UpdateBox)));
}

mount(MainMenu);
