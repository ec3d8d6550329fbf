// The sandbox's editor: cards are dragged from the search onto a board, which is then saved or played.

const { fill, line } = sandboxStyles;
const columnStyle = { shrink: 0, padding: 18, gap: 10 };
const boardStyle = { grow: 1, basis: 0, padding: 14, gap: 8, background: "felt", backgroundFoot: "night" };
const rowStyle = { grow: 1, basis: 0, direction: "row", gap: 8 };
const zoneStyle = {
  grow: 1, basis: 0, direction: "row", justify: "center", align: "center", gap: 4, clip: true, cut: "cutSmall", borderWidth: 2,
  transition: "quick", hovered: { light: 1.4 }, focused: { light: 1.4, border: "ivory", background: "ivory 22%" },
};
const sideStyles = [{ background: "nearSide 10%", border: "nearSide 45%" }, { background: "farSide 10%", border: "farSide 45%" }];
const sharedStyle = { background: "brass 8%", border: "brass 45%" };
const litStyle = { background: "ready 22%", border: "ready", borderWidth: 3 };
const faceStyle = { width: 70, height: 102 };
const badgeStyle = { free: true, right: 4, bottom: 4, padding: "8 0", background: "night 85%", cut: 5 };
const sharedSlotSum = 11;
const pileKeys = { FieldZone: "field", Hand: "hand", Deck: "deck", Extra: "extra", Grave: "grave", Banish: "banish" };

/** The rows of places as the table has them, the far side first. The extra monster zones go to the side that is being edited. */
function layOut(edited) {
  const row = (player, first, zone, last) => [{ player, zone: first }, ...[0, 1, 2, 3, 4].map(slot => ({ player, zone, slot })), { player, zone: last }];
  const monsters = player => row(player, "FieldZone", "MonsterZone", "Grave");
  const spells = player => row(player, "Extra", "SpellTrapZone", "Deck");
  const shared = slot => ({ player: edited, zone: "MonsterZone", slot: edited === 0 ? slot : sharedSlotSum - slot });
  return [
    [{ player: 1, zone: "Hand" }], spells(1).reverse(), monsters(1).reverse(),
    [{ player: 1, zone: "Banish" }, null, shared(5), null, shared(6), null, { player: 0, zone: "Banish" }],
    monsters(0), spells(0), [{ player: 0, zone: "Hand" }],
  ];
}

/** Returns the place of an extra monster zone on the side of the player who has a card there. */
function heldBy(place, board) {
  if (!(place.slot > 4)) return place;
  const other = { ...place, player: 1 - place.player, slot: sharedSlotSum - place.slot };
  return cardsAt(other, board).length > 0 ? other : place;
}

function cardsAt({ player, zone, slot }, board) {
  return board.players[player].cards.filter(card =>
    card.zone === "PendulumZone" ? zone === "SpellTrapZone" && slot === (card.sequence > 0 ? 4 : 0)
      : (card.zone === "XyzMaterial" ? "MonsterZone" : card.zone) === zone && (slot === undefined || slot === card.sequence));
}

/** The zone that the held card would enter at this place, or false. */
function zoneFor({ player, zone, slot }, legal) {
  if (!legal || !legal.known) return false;
  const side = legal.players[player];
  if (zone === "MonsterZone") return side.monster[slot] ? zone : side.xyz[slot] && "XyzMaterial";
  return (zone === "SpellTrapZone" ? side.spellTrap[slot] : side[pileKeys[zone]]) && zone;
}

function placeName({ player, zone, slot }) {
  return `${player} ${zone}${slot === undefined ? "" : " " + slot}`;
}

function pointer() {
  const [x, y] = bridge.PointerPos().split(",").map(Number);
  return { x, y };
}

function Face({ card }) {
  const isTurned = card.zone === "MonsterZone" && (card.defense || card.faceDown);
  return h("picture", { of: "card:" + card.code, style: [faceStyle, isTurned && { turn: 90 }, card.faceDown && { light: 0.4 }] });
}

/** Returns a shorter name for narrow screens. */
function shortZoneName(zone) {
  return { Grave: tr("墓", "Grave"), Banish: tr("除外", "Banish") }[zone] || sandboxZoneName(zone);
}

/** Stands between the two halves of the board, and names them. */
function Sides() {
  const name = player => h(Note, { style: { font: "Narrow", textAlign: "center", lines: 1, fontSizeMin: 18, color: player === 0 ? "nearSide" : "farSide" } }, sandboxSideName(player));
  return h("box", { style: [fill, { justify: "spaceBetween", padding: "0 4" }] }, name(1), name(0));
}

/** Both sides look alike, so their hands say whose they are. */
function zoneCaption({ zone, player }, isNarrow) {
  if (zone === "Hand") return player === 0 ? tr("我方手卡", "Your Hand") : tr("对方手卡", "Opponent's Hand");
  return isNarrow ? shortZoneName(zone) : sandboxZoneName(zone);
}

function Zone({ place, cards, isLit, onClick, box }) {
  const isNarrow = useGlobal("width") < 1700;
  const isPile = place.slot === undefined && place.zone !== "FieldZone";
  const shown = place.zone === "Hand" ? cards.slice(0, 12) : isPile ? cards.slice(-1) : cards.filter(card => card.zone !== "XyzMaterial");
  const badge = cards.length > shown.length ? (isPile ? String(cards.length) : "+" + (cards.length - 1))
    : shown.some(card => card.faceDown) && tr("里侧", "Hidden");
  const look = isLit ? litStyle : place.slot > 4 && cards.length === 0 ? sharedStyle : sideStyles[place.player];
  return h("box", { class: placeName(place), ref: box, onClick, style: [zoneStyle, look] },
    cards.length === 0 && h(Note, { style: { font: "Narrow", textAlign: "center", mobile: { fontSize: "textSmall" } } }, zoneCaption(place, isNarrow)),
    shown.map(card => h(Face, { key: card.index, card })),
    badge && h("box", { style: badgeStyle }, h(Text, { style: [line, { font: "Narrow" }] }, badge)));
}

/** The card under the pointer while it is dragged. */
function Carried({ code }) {
  const [at, move] = useState(pointer);
  useEffect(() => {
    const timer = setInterval(() => move(pointer()), 16);
    return () => clearInterval(timer);
  }, []);
  return h("picture", { of: "card:" + code, style: [faceStyle, { free: true, left: at.x + 8, top: at.y + 8, opacity: 0.9 }] });
}

const cardRowHeight = 146;

function PlaceDialog({ place, cards, onClose }) {
  const setState = (card, faceDown, defense) => bridge.SetCardState(place.player, card.index, faceDown, defense);
  const canHide = card => ["MonsterZone", "SpellTrapZone", "FieldZone", "Banish"].includes(card.zone);
  const title = sandboxSideName(place.player) + " · " + sandboxZoneName(place.zone);
  return h(Dialog, { title, onClose, buttons: h(Button, { text: tr("关闭", "Close"), autoFocus: true, onClick: onClose }) },
    h("scroll", { style: { width: 920, height: Math.min(cards.length, 4) * cardRowHeight } }, cards.map(card =>
      h(Row, { key: card.index, style: { height: cardRowHeight, shrink: 0, gap: 16 } },
        h("picture", { of: "card:" + card.code, style: { width: 84, height: 122, shrink: 0 } }),
        h("box", { style: [fill, { gap: 8 }] },
          h(Text, { style: { lines: 1 } }, card.name),
          h(Row, { style: { gap: 10 } },
            canHide(card) && h(Check, { text: tr("里侧表示", "Face down"), isOn: card.faceDown, onChange: on => setState(card, on, card.defense) }),
            card.zone === "MonsterZone" && h(Check, { text: tr("守备", "Defense"), isOn: card.defense, onChange: on => setState(card, card.faceDown, on) }),
            card.turnsInExtra && h(Check, { text: tr("表侧表示", "Face up"), isOn: card.faceUp, onChange: on => setState(card, !on, false) }),
            h(Note, { style: fill }, card.zone === "XyzMaterial" ? sandboxZoneName(card.zone)
              : card.equipsNothing ? tr("表侧时不会装备怪兽", "Face-up it equips nothing") : ""),
            h(SandboxButton, { text: tr("查看", "Read"), onClick: () => bridge.ShowCard(card.code) }),
            h(SandboxButton, { text: tr("移除", "Remove"), onClick: () => bridge.RemoveCard(place.player, card.index) })))))));
}

function Settings({ board, player, onPlayer, held, onOpen }) {
  const side = board.players[player];
  const number = (text, key, set) => h(Row, { key: key + player, style: { gap: 8 } },
    h(Text, { style: [fill, line] }, text), h(SandboxNumber, { name: key, value: side[key], onChange: value => set(player, value) }));
  const pair = (...buttons) => h(Row, { style: { gap: 8 } }, buttons.map(([text, onClick]) => h(SandboxButton, { text, onClick, style: fill })));
  return h(Panel, { style: [columnStyle, { width: 370 }] },
    board.subjectCode > 0 && h(Note, { style: line }, tr("测试的卡：", "Tests:") + " " + board.subjectName),
    board.subjectCode > 0
      ? h(SandboxButton, { text: tr("解除关联", "Detach the Card"), onClick: () => bridge.SetSubjectCode(0) })
      : h(SandboxButton, { text: tr("关联所选卡片", "File Under Card"), disabled: !held, onClick: () => bridge.SetSubjectCode(held) }),
    pair([tr("新建", "New"), () => bridge.NewScenario()], [tr("全部清空", "Clear All"), () => bridge.ClearBoard(-1)]),
    h("box", { style: { height: 10 } }),
    h(SandboxSideTabs, { player, onChange: onPlayer }),
    number(tr("基本分", "Life points"), "lifePoints", bridge.SetLifePoints),
    number(tr("起手抽卡", "Opening draw"), "startHand", bridge.SetStartHand),
    number(tr("每回合抽卡", "Draws a turn"), "drawCount", bridge.SetDrawCount),
    number(tr("填充卡数", "Deck filler"), "deckPadding", bridge.SetDeckPadding),
    h(Check, { text: tr("这一方先攻", "Goes first"), isOn: board.firstPlayer === player, onChange: on =>
      bridge.SetFirstPlayer(on ? player : 1 - player) }),
    h(SandboxButton, { text: tr("清空这一方", "Clear This Side"), disabled: side.cards.length === 0, onClick: () => bridge.ClearBoard(player) }),
    h("box", { style: fill }),
    h(SandboxField, { class: "name", value: board.title, limit: 60, onChange: title => bridge.SetScenarioName(title) }),
    pair([tr("打开", "Open"), onOpen], [tr("保存", "Save"), () => bridge.SaveScenario()]),
    h(Button, { text: tr("开始这个场面", "Start the Board"), autoFocus: true, onClick: () => bridge.StartDuel() }));
}

function Editor() {
  useEffect(() => bridge.NotifyReady(), []);
  const board = useData(() => JSON.parse(bridge.GetScenarioJson()));
  const [player, setPlayer] = useState(0);
  const [held, hold] = useState(0);
  const isMobile = useGlobal("mobile");
  const isNarrow = useGlobal("width") < 1700;
  const [isCarried, carry] = useState(false);
  useSignal("dataVersion", () => carry(false)); // whoever left the page with a card in hand has let go of it elsewhere
  const [opened, open] = useState(null);
  const [showsSaved, showSaved] = useState(false);
  const legal = useData(() => held && JSON.parse(bridge.GetPlacementJson(held)), held);
  const boxes = useRef({}).current;
  const rows = layOut(player).map(row => row.map(place => place && heldBy(place, board)));
  const openedCards = opened ? cardsAt(opened, board) : [];
  useEffect(() => { if (openedCards.length === 0) open(null); }, [openedCards.length]);

  // A zone that is not lit is asked too, so that the player is told why.
  const put = (code, place) => {
    const card = JSON.parse(bridge.GetPlacementJson(code));
    const zone = zoneFor(place, card) || place.zone;
    if (!bridge.AddCard(place.player, code, zone, place.slot || 0, zone === "SpellTrapZone" && card.isSet, false)) return;
    playSound("SE_MENU_DECIDE");
    hold(0);
  };
  const drop = code => {
    carry(false);
    const { x, y } = pointer();
    rows.forEach((row, r) => row.forEach((place, c) => {
      const area = place && boxes[r + " " + c].current.rect();
      if (area && x >= area.x && x < area.x + area.width && y >= area.y && y < area.y + area.height) put(code, place);
    }));
  };
  const press = place => {
    const hasCards = cardsAt(place, board).length > 0;
    if (held && (zoneFor(place, legal) || !hasCards)) put(held, place);
    else if (hasCards) open(place);
  };
  const handlers = ({ code }) => ({
    onClick: () => hold(code),
    onPointerDown: e => {
      hold(e.button === "left" ? code : 0);
      carry(e.button === "left");
      if (e.button === "right") bridge.ShowCard(code);
    },
    onPointerUp: e => e.button === "left" && (e.isCalledOff ? carry(false) : drop(code)),
  });
  const advice = held ? tr("把卡放到发亮的区域。", "Put the card on a lit zone.")
    : isNarrow ? tr("选择一张卡，再选择区域。", "Choose a card and then a zone.")
    : tr("选择一张卡，再选择区域；选择场上的卡可以修改。", "Choose a card and then a zone. Choose a card on the board to change it.");

  return h("box", { style: { grow: 1, padding: "64 0 64 24" } },
    h(PageTitle, { hasDoor: false, beside: h(Row, { style: { gap: 16 } }, h(Note, null, advice), held > 0 && h(SandboxReadButton, { code: held })) }, tr("沙盒", "Sandbox") + (board.dirty ? " *" : "")),
    h("box", { style: [rowStyle, { gap: 14, margin: [0, 12, 0, 0] }] },
      h(Panel, { style: [columnStyle, { width: "24%" }] }, h(SandboxSearch, { rows: 10 - (isMobile ? 1 : 0) - (isNarrow ? 1 : 0), chosen: held, handlers, isNarrow })),
      h(Panel, { style: boardStyle }, rows.map((row, r) => h("box", { key: r, style: rowStyle }, row.map((place, c) => place
        ? h(Zone, {
          key: c, place, cards: cardsAt(place, board), isLit: zoneFor(place, legal), onClick: () => press(place),
          box: boxes[r + " " + c] ||= { current: null },
        })
        : h("box", { key: c, style: fill }, r === 3 && c === 3 && h(Sides)))))),
      h(Settings, { board, player, onPlayer: setPlayer, held, onOpen: () => showSaved(true) })),
    isCarried && held > 0 && h(Carried, { code: held }),
    openedCards.length > 0 && h(PlaceDialog, { place: opened, cards: openedCards, onClose: () => open(null) }),
    showsSaved && h(SandboxBoardsDialog, {
      onClose: () => showSaved(false),
      onPick: ({ file }) => bridge.LoadSaved(file) && showSaved(false),
      onDelete: ({ file, name }) => bridge.DeleteSaved(file, name),
    }));
}

mount(Editor);
