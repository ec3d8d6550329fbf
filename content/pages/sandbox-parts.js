// What the sandbox's editor and its panel over the duel share.

const sandboxStyles = {
  fill: { grow: 1, basis: 0 },
  small: { height: 52, minWidth: 52, padding: "14 0", mobile: { height: 60 } },
  hit: {
    height: 72, shrink: 0, direction: "row", align: "center", gap: 12, padding: "6 0 8 0", cut: "cutSmall",
    background: "panelTop", transition: "quick", hovered: { background: "raised" },
  },
  line: { lines: 1, fontSize: "textSmall", mobile: { fontSize: "textSmall" } },
};

function sandboxZoneName(zone) {
  return {
    Hand: tr("手卡", "Hand"), Deck: tr("主卡组", "Main Deck"), Extra: tr("额外卡组", "Extra Deck"), Grave: tr("墓地", "Graveyard"),
    Banish: tr("除外区", "Banished"), MonsterZone: tr("怪兽", "Monster"), SpellTrapZone: tr("魔陷", "Spell/Trap"), FieldZone: tr("场地", "Field"),
    PendulumZone: tr("灵摆刻度", "Scale"), XyzMaterial: tr("素材", "Material"),
  }[zone];
}

function sandboxSideName(player) {
  return player === 0 ? tr("我方@ui", "Your side") : tr("对方@ui", "Their side");
}

function SandboxButton({ style, ...said }) {
  return h(Button, { plain: true, ...said, style: [sandboxStyles.small, style] });
}

/** Opens a card to be read, for players without a right mouse button. */
function SandboxReadButton({ code }) {
  return h(SandboxButton, { text: tr("查看", "Read"), disabled: !code, onClick: () => bridge.ShowCard(code) });
}

function SandboxSideTabs({ player, onChange }) {
  return h(Tabs, { tabs: [0, 1].map(id => ({ id, text: sandboxSideName(id) })), now: player, onChange });
}

/** A field that keeps the typed text while it is edited, since the game trims and limits the value. */
function SandboxField({ value, onChange, ...said }) {
  const [typed, type] = useState(null);
  const change = text => {
    type(text);
    onChange(text);
  };
  return h(Field, { ...said, value: typed === null ? String(value) : typed, onChange: change, onBlur: () => type(null) });
}

function SandboxNumber({ name, value, onChange, style }) {
  return h(SandboxField, {
    class: name, value, kind: "integer", limit: 8, style: [{ width: 150, height: 52, padding: "14 0", mobile: { height: 60 } }, style],
    onChange: text => /^-?\d+$/.test(text) && onChange(Number(text)),
  });
}

/**
 * Shows the hits page by page: a scroll box would take the drag that carries a card away. handlers(card) gives a row's events.
 * In a narrow column each row leaves out the card's number, and the pages have a line of their own.
 */
function SandboxSearch({ rows, chosen, handlers, isNarrow }) {
  const [term, setTerm] = useState("");
  const [inText, setInText] = useState(false);
  const [page, setPage] = useState(0);
  const found = useMemo(() => JSON.parse(bridge.SearchCardsJson(term, inText, true)), [term, inText, useGlobal("language")]);
  const cards = found.cards || [];
  const pages = Math.ceil(cards.length / rows);
  const turn = step => setPage(Math.max(0, Math.min(pages - 1, page + step)));
  const anew = set => value => {
    set(value);
    setPage(0);
  };
  const note = term.trim() === "" ? tr("输入卡名或卡号。", "Type a card's name or number.") : tr("没有找到卡片。", "No card was found.");
  const inTextCheck = h(Check, { text: tr("全文", "Full text"), isOn: inText, onChange: anew(setInText) });
  return [
    h(Field, {
      key: "term", class: "search", kind: "search", value: term, hint: tr("搜索卡片", "Search cards"), limit: 60, onChange: anew(setTerm), style: { shrink: 0 },
    }),
    h("box", { key: "hits", onWheel: e => turn(e.wheel > 0 ? -1 : 1), style: { height: rows * 76, shrink: 0, gap: 4 } },
      cards.length === 0 && h(Note, { style: { margin: 8 } }, note),
      cards.slice(page * rows, (page + 1) * rows).map(card =>
        h("box", { key: card.code, class: "hit", ...handlers(card), style: [sandboxStyles.hit, chosen === card.code && chosenStyle] },
          h("picture", { of: "card:" + card.code, style: { width: 44, height: 64, shrink: 0 } }),
          h("box", { style: sandboxStyles.fill },
            h(Text, { style: [sandboxStyles.line, { font: "Narrow", fontSizeMin: 18 }] }, card.name),
            h(Note, { style: [sandboxStyles.line, { font: "Narrow", fontSizeMin: 16 }] }, isNarrow ? card.typeLine.split("  #")[0] : card.typeLine))))),
    isNarrow && h("box", { key: "text", style: { shrink: 0 } }, inTextCheck),
    h(Row, { key: "pages", style: { gap: 6, shrink: 0 } },
      !isNarrow && h("box", { style: { shrink: 0 } }, inTextCheck),
      h(Note, { style: [sandboxStyles.fill, sandboxStyles.line, { textAlign: "center" }] },
        pages > 1 && `${page + 1}/${pages}${found.total > cards.length ? "+" : ""}`),
      h(SandboxButton, { text: "<", disabled: page === 0, onClick: () => turn(-1) }),
      h(SandboxButton, { text: ">", disabled: page >= pages - 1, onClick: () => turn(1) })),
  ];
}

/** Lists the saved boards, those without a subject card first. */
function sandboxSavedBoards() {
  const { scenarios, cards } = JSON.parse(bridge.ListSavedJson());
  return [...scenarios, ...cards.flatMap(card => card.tests.map(board => ({ ...board, name: card.cardName + ": " + board.name })))];
}

function SandboxBoardsDialog({ onPick, onDelete, onClose, buttons }) {
  const boards = useData(sandboxSavedBoards);
  const close = h(Button, { key: "close", text: tr("关闭", "Close"), plain: true, onClick: onClose });
  return h(Dialog, { title: tr("已保存的场面", "Saved Boards"), onClose, buttons: [buttons, close] },
    boards.length === 0 && h(Note, null, tr("还没有保存过场面。", "No board has been saved yet.")),
    h("scroll", { style: { width: 880, height: Math.min(boards.length, 6) * 100 } }, boards.map((board, i) =>
      h(Row, { key: board.file, style: { height: 92, shrink: 0, align: "stretch", margin: [0, 0, 0, 8] } },
        h("box", { class: "entry", autoFocus: i === 0, onClick: () => onPick(board), style: [entryStyle, { basis: 0 }] },
          h("box", { style: sandboxStyles.fill }, h(Text, { style: { lines: 1 } }, board.name), h(Note, { style: { lines: 1 } }, board.summary))),
        onDelete && h(SandboxButton, { text: tr("删除", "Delete"), onClick: () => onDelete(board), style: { alignSelf: "center" } })))));
}
