// What all pages are made of, in the look of the native views. Sizes and colors are names of theme.xml.

/** A text in the player's language, by its Chinese source; the English one where there is no translation. */
function tr(source, english) {
  if (!bridge || !bridge.TrF) return english;
  return bridge.TrF(source, english);
}

/** The name of a deck or group as players read it. */
function deckTitle(name) {
  return name && bridge.DeckTitle ? bridge.DeckTitle(name) : name;
}

function playSound(label) {
  if (bridge && bridge.PlaySe) bridge.PlaySe(label);
}

/** Returns a value from the bridge, read again whenever the game reports a change. */
function useData(read, ...uses) {
  return useMemo(read, [useGlobal("dataVersion"), ...uses]);
}

const nestedViews = [];

/** While the calling component is mounted, back calls onClose instead of leaving the screen. The innermost one is closed first. */
function useNestedView(onClose) {
  const view = useRef(null);
  view.current = onClose;
  useEffect(() => {
    nestedViews.push(view);
    bridge.SetNestedView(true);
    return () => {
      nestedViews.splice(nestedViews.indexOf(view), 1);
      bridge.SetNestedView(nestedViews.length > 0);
    };
  }, []);
  const isInnermost = nestedViews.at(-1) === view;
  useSignal("backSignal", () => isInnermost && onClose());
  useSignal("resetVersion", onClose);
}

/** Runs an action whenever a counting global has changed. */
function useSignal(name, act) {
  const count = useGlobal(name);
  const seen = useRef(count);
  useEffect(() => {
    if (seen.current !== count) act();
    seen.current = count;
  }, [count]);
}

// Text

const textStyles = {
  text: { color: "ivory", fontSize: "text", mobile: { fontSize: 32 } },
  small: { color: "quiet", fontSize: "textSmall", mobile: { fontSize: "text" } },
  number: { color: "ivory", fontSize: "text", font: "Narrow", mobile: { fontSize: 32 } },
  heading: { color: "brassLight", fontSize: "heading", font: "Title", mobile: { fontSize: 40 } },
};

function Text({ children, style }) {
  return h("text", { style: [textStyles.text, style] }, children);
}

/** A remark in a quiet color. */
function Note({ children, style }) {
  return h("text", { style: [textStyles.small, style] }, children);
}

function Heading({ children, style }) {
  return h("text", { style: [textStyles.heading, style] }, children);
}

const pageTitleStyle = {
  height: 120, shrink: 0, direction: "row", align: "center", gap: 12, padding: "190 0 254 0", mobile: { height: 130, padding: "220 0 300 0" },
};

/** The top line of a page with a padding of 64: between the exit button and the door to the classic view, if the page has one. */
function PageTitle({ beside, hasDoor = true, children }) {
  return h("box", { style: [pageTitleStyle, !hasDoor && { padding: "190 0 0 0", mobile: { height: 130, padding: "220 0 0 0" } }] },
    h("text", { style: { grow: 1, basis: 0, font: "Title", fontSize: "title", fontSizeMin: 34, color: "ivory", lines: 1, textShadow: "shade" } }, children),
    beside);
}

/** A drawing of lines on a field of 24 by 24. */
function Icon({ path, size = 32, style }) {
  return h("icon", { path, style: [{ width: size, height: size, shrink: 0, color: "brassLight" }, style] });
}

// Areas

const panelStyle = {
  background: "panelTop", backgroundFoot: "panelFoot", border: "brass 38%", cut: 22,
  shadow: "shade", shadowBlur: 14, padding: "32 26 32 30", gap: 20,
};

function Panel({ title, children, style }) {
  return h("box", { style: [panelStyle, style] }, title && h(Heading, null, title), children);
}

function Row({ children, style }) {
  return h("box", { style: [{ direction: "row", align: "center", gap: "gap" }, style] }, children);
}

// Buttons

const buttonStyles = {
  brass: {
    height: 64, minWidth: 180, padding: "26 0", direction: "row", justify: "center", align: "center", gap: 12, shrink: 0,
    background: "brassLight", backgroundFoot: "brassFoot", cut: "cut", shadow: "shade", shadowBlur: 5,
    light: 0.91, transition: "quick", hovered: { light: 1 }, pressed: { light: 0.74, scale: 0.98 },
    mobile: { height: 84 },
  },
  plain: {
    height: 64, minWidth: 180, padding: "26 0", direction: "row", justify: "center", align: "center", gap: 12, shrink: 0,
    background: "raised", backgroundFoot: "raisedFoot", border: "brass", borderWidth: 2, cut: "cut",
    light: 0.86, transition: "quick", hovered: { light: 1.12 }, pressed: { light: 0.66, scale: 0.98 }, disabled: { opacity: 0.35 },
    mobile: { height: 84 },
  },
};
const buttonTexts = {
  brass: { color: "ink", fontSize: "text", bold: true, lines: 1, textAlign: "center", mobile: { fontSize: 32 } },
  plain: { color: "brassLight", fontSize: "text", lines: 1, textAlign: "center", mobile: { fontSize: 32 } },
};

/** A button. The brass one is for the next step, the plain one for everything else. A silent one leaves the sound to onClick. */
function Button({ text, icon, plain, silent, onClick, disabled, autoFocus, style, textStyle }) {
  const kind = plain || disabled ? "plain" : "brass";
  const press = () => {
    if (!silent) playSound("SE_MENU_DECIDE");
    onClick();
  };
  return h("box", { class: "button", onClick: press, disabled, autoFocus, main: autoFocus && kind === "brass", style: [buttonStyles[kind], style] },
    icon && h(Icon, { path: icon, size: 28, style: { color: buttonTexts[kind].color } }),
    h("text", { style: [buttonTexts[kind], textStyle] }, text));
}

const tabStyle = {
  height: 60, minWidth: 140, padding: "26 0", justify: "center", align: "center", cut: "14 0 0 0",
  background: "raisedFoot 55%", transition: "quick", hovered: { background: "raised" }, pressed: { background: "panelFoot" },
  mobile: { height: 80 },
};
const tabLight = { free: true, left: 0, right: 0, bottom: 0, height: 5, background: "brassLight", backgroundFoot: "brass", transition: "quick" };

/** A row of tabs. Each has an id and a text; onChange gets the id. */
function Tabs({ tabs, now, onChange, style }) {
  return h("box", { style: [{ direction: "row", gap: 6 }, style] }, tabs.map(({ id, text }) =>
    h("box", { key: id, class: "tab", onClick: () => { playSound("SE_MENU_SELECT_01"); onChange(id); }, style: [tabStyle, id === now && { background: "raised" }] },
      h("text", { style: [textStyles.text, { lines: 1 }, id !== now && { color: "quiet" }] }, text),
      id === now && h("box", { style: tabLight }))));
}

const checkStyle = {
  height: 56, padding: "12 0 20 0", gap: 16, direction: "row", align: "center", cut: "cut",
  background: "raised 0%", transition: "quick", hovered: { background: "raised 70%" }, pressed: { background: "raised" }, disabled: { opacity: 0.35 },
  mobile: { height: 76 },
};
const boxStyle = { width: 34, height: 34, shrink: 0, padding: 7, background: "well", border: "brass", borderWidth: 2, cut: "cutSmall" };

function Check({ text, isOn, onChange, disabled }) {
  return h("box", { class: "check", disabled, onClick: () => { playSound("SE_MENU_SELECT_01"); onChange(!isOn); }, style: checkStyle },
    h("box", { style: boxStyle }, isOn && h("box", { style: { grow: 1, background: "brassLight", backgroundFoot: "brass", cut: 5 } })),
    h(Text, { style: { lines: 1 } }, text));
}

const fieldStyle = {
  height: 64, padding: "20 0", background: "well", border: "quiet", cut: "cutSmall", color: "ivory", fontSize: "text",
  light: 0.9, transition: "quick", hovered: { border: "brassLight", light: 1 }, disabled: { opacity: 0.4 },
  mobile: { height: 84, fontSize: 32 },
};

/** A field for a line of text. onChange is called for every letter, onSubmit for the Enter key. */
function Field({ style, ...said }) {
  return h("input", { ...said, style: [fieldStyle, style] });
}

// Lists

const listStyle = { grow: 1, basis: 0, background: "well", border: "brass 25%", borderWidth: 1, cut: "cut" };

/** One row. It is a component of its own, so that it is not rendered again while the list scrolls. */
function ListRow({ number, row, style }) {
  return h("box", { style }, row(number));
}

/**
 * A list of rows of one height, however many: only those in sight exist. The class names its scroll box, one for each list
 * of a page; row(i) returns the content of a row. startAt is the row at the top when the list appears.
 */
function List({ class: name, count, pitch, row, gap = 8, empty, startAt, style, onPointerLeave }) {
  useEffect(() => { if (bridge && bridge.TrackScroll) bridge.TrackScroll(name, pitch); }, [name, pitch]);
  const [scrolled, seen] = (useGlobal("scroll:" + name) || "0,12").split(",").map(Number);
  const scroll = useRef(null);
  const [isPlaced, place] = useState(startAt === undefined);
  useEffect(() => {
    if (isPlaced) return;
    scroll.current.scrollTo(startAt * pitch);
    const timer = setTimeout(() => place(true), 100); // until then the global tells of where an earlier list stood
    return () => clearTimeout(timer);
  }, []);
  const first = isPlaced ? scrolled : Math.max(0, Math.min(startAt, count - seen + 1));
  const start = Math.max(0, Math.min(first, count - 1) - 2); // some more, so that keys and pad can go on
  const end = Math.min(count, first + seen + 2);
  const rows = [];
  const rowStyle = useMemo(() => ({ height: pitch - gap, shrink: 0, margin: [0, 0, 0, gap] }), [pitch, gap]);
  for (let i = start; i < end; i++) rows.push(h(ListRow, { key: i, number: i, row, style: rowStyle }));
  return h("scroll", { class: name, ref: scroll, onPointerLeave, style: [listStyle, style] },
    h("box", { key: "above", style: { height: start * pitch, shrink: 0 } }),
    rows,
    h("box", { key: "below", style: { height: Math.max(0, count - end) * pitch, shrink: 0 } }),
    count === 0 && empty && h(Note, { key: "empty", style: { margin: 24 } }, empty));
}

const entryStyle = {
  grow: 1, direction: "row", align: "center", gap: 16, padding: "20 0", cut: "cutSmall",
  background: "panelTop", transition: "quick", hovered: { background: "raised" }, pressed: { background: "panelFoot" },
};
const chosenStyle = { background: "raised", border: "brass" };

/** A row that can be pressed. */
function Entry({ text, note, picture, isChosen, autoFocus, onClick, children }) {
  return h("box", { class: "entry", onClick, autoFocus, style: [entryStyle, isChosen && chosenStyle] },
    picture && h("picture", { of: picture, style: { width: 44, height: 44, fit: "cover", cut: 6 } }),
    h(Text, { style: { grow: 1, basis: 0, lines: 1 } }, text),
    note && h("text", { style: [textStyles.number, { color: "quiet", lines: 1 }] }, note),
    children);
}

// Cards and seats

const tileStyle = {
  width: 240, padding: 14, gap: 10, background: "panelTop", backgroundFoot: "panelFoot", border: "brass 25%", cut: "cut",
  transition: "quick", hovered: { border: "brass", light: 1.25, shift: [0, 6] }, pressed: { light: 0.8 }, disabled: { opacity: 0.4 },
};

/** A picture with a name under it: a deck, a group of decks, a tournament. */
function Card({ title, note, picture, isChosen, onClick, disabled, style }) {
  return h("box", { class: "card", onClick, disabled, style: [tileStyle, isChosen && { border: "brassLight", borderWidth: 3 }, style] },
    h("picture", { of: picture, style: { height: 150, fit: "cover", background: "well", cut: "cutSmall" } }),
    h(Text, { style: { lines: 1, textAlign: "center" } }, title),
    note && h(Note, { style: { lines: 1, textAlign: "center" } }, note));
}

const seatStyle = {
  height: 112, direction: "row", align: "center", gap: 20, padding: "18 0 24 0", cut: "cut",
  background: "panelTop", backgroundFoot: "panelFoot", border: "brass 38%",
};

/** A seat at a table: who sits there, and whether they are ready. An empty one can be taken. */
function Seat({ name, note, picture, isReady, onClick }) {
  const isFree = !name;
  const state = isFree ? "quiet 30%" : isReady ? "ready" : "attention";
  return h("box", { class: "seat", onClick, style: [seatStyle, onClick && { transition: "quick", hovered: { light: 1.25, border: "brass" } }] },
    h("box", { style: { width: 76, height: 76, shrink: 0, background: "well", border: state, borderWidth: 3, cut: "cut", justify: "center", align: "center" } },
      picture ? h("picture", { of: picture, style: { width: 66, height: 66, fit: "cover", cut: 10 } })
        : h("text", { style: { font: "Title", fontSize: 36, color: isFree ? "quiet" : "brassLight" } }, isFree ? "+" : name.slice(0, 1))),
    h("box", { style: { grow: 1, basis: 0, gap: 2 } },
      h(Text, { style: [{ lines: 1 }, isFree && { color: "quiet" }] }, isFree ? tr("空位", "Free seat") : name),
      note && h(Note, { style: { lines: 1 } }, note)),
    !isFree && h("text", { style: { color: state, fontSize: "textSmall", bold: true } }, isReady ? tr("准备完毕", "Ready") : tr("未准备", "Not ready")));
}

/** A progress bar, from 0 to 1. */
function Progress({ share, style }) {
  const done = Math.max(0, Math.min(1, share)) * 100 + "%";
  return h("box", { style: [{ height: 12, background: "well", border: "brass 35%", borderWidth: 1, cut: 4 }, style] },
    h("box", { style: { height: 12, width: done, background: "brassLight", backgroundFoot: "brassFoot", cut: 4 } }));
}

// Dialogs and choices

const veilStyle = {
  free: true, left: 0, right: 0, top: 0, bottom: 0, justify: "center", align: "center",
  background: "night 72%", entering: { opacity: 0, transition: "swing" },
};
const sheetStyle = { minWidth: 560, maxWidth: 1000, entering: { scale: 0.94, shift: [0, -24], transition: "swing" } };

/** A question or a note over the page. Escape, the pad's back button and a press beside it close it. */
function Dialog({ title, onClose, buttons, children }) {
  return h("layer", { class: "veil", modal: true, onBack: onClose, onPointerDown: onClose, style: veilStyle },
    h("box", { class: "dialog", onPointerDown: () => {}, style: [panelStyle, sheetStyle] },
      h(Heading, null, title),
      children,
      buttons && h("box", { style: { direction: "row", justify: "end", gap: "gap", margin: [0, 10, 0, 0] } }, buttons)));
}

const choiceStyle = [fieldStyle, { direction: "row", align: "center", gap: 12, pressed: { background: "panelFoot" } }];

/** A choice between several entries, each with an id and a text. They are shown when it is pressed. */
function Choice({ title, options, now, onChange, disabled, style }) {
  const [isOpen, open] = useState(false);
  const chosen = options.find(option => option.id === now);
  const choose = id => {
    open(false);
    onChange(id);
  };
  return [
    h("box", { key: "choice", class: "choice", disabled, onClick: () => open(true), style: [choiceStyle, style] },
      h(Text, { style: [{ grow: 1, basis: 0, lines: 1 }, !chosen && { color: "quiet" }] }, chosen ? chosen.text : title),
      h(Icon, { path: "M6 9 L12 15 L18 9", size: 28 })),
    isOpen && h(Dialog, { key: "options", title, onClose: () => open(false) },
      h("scroll", { style: { height: Math.min(options.length, 8) * 72 } }, options.map(({ id, text }) =>
        h("box", { key: id, style: { height: 64, shrink: 0, margin: [0, 0, 0, 8] } },
          h(Entry, { text, isChosen: id === now, autoFocus: id === now, onClick: () => choose(id) }))))),
  ];
}
