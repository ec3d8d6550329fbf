// The deck library for every page whose bridge is a DeckLibraryBridge, and the parts that show a deck.

const allDecks = "*all*";

const deckIcons = {
  random: "M6 4 H18 L20 6 V18 L18 20 H6 L4 18 V6 Z M8.3 8.3 h.4 v.4 h-.4 Z M15.3 8.3 h.4 v.4 h-.4 Z M11.8 11.8 h.4 v.4 h-.4 Z M8.3 15.3 h.4 v.4 h-.4 Z"
    + " M15.3 15.3 h.4 v.4 h-.4 Z",
  inspect: "M2.5 12 C6 5.5 18 5.5 21.5 12 C18 18.5 6 18.5 2.5 12 Z M12 9 A3 3 0 1 0 12 15 A3 3 0 1 0 12 9",
  add: "M12 5 V19 M5 12 H19",
  menu: "M11.3 4.3 h1.4 v1.4 h-1.4 Z M11.3 11.3 h1.4 v1.4 h-1.4 Z M11.3 18.3 h1.4 v1.4 h-1.4 Z",
  all: "M4 4 H10 V10 H4 Z M14 4 H20 V10 H14 Z M4 14 H10 V20 H4 Z M14 14 H20 V20 H14 Z",
};

function deckPath(deck) {
  return deck.group ? deck.group + "/" + deck.name : deck.name;
}

// Difficulty

const difficulties = {
  easy: { marks: 1, color: "ready", text: ["简单", "Easy"] },
  normal: { marks: 2, color: "attention", text: ["中等", "Medium"] },
  hard: { marks: 3, color: "refusal", text: ["困难", "Hard"] },
};

function difficultyOf(character) {
  return difficulties[character.difficulty] || difficulties.normal;
}

/** How well a character plays, in marks and in a word. */
function Difficulty({ character }) {
  const { marks, color, text } = difficultyOf(character);
  return h("box", { style: { direction: "row", align: "center", gap: 9, shrink: 0, padding: [3, 0, 0, 0] } },
    [1, 2, 3].map(mark => h("box", { key: mark, style: { width: 12, height: 12, turn: 45, background: mark <= marks ? color : "quiet 25%" } })),
    h("text", { style: { color, fontSize: "textSmall", lines: 1, margin: [3, 0, 0, 0] } }, tr(...text)));
}

// Showcase cards

const cardShape = 86 / 59;

/** Up to three cards in a fan, the first in the middle. Its box is as large as one card. */
function Showcase({ cards, width, style }) {
  const size = { width, height: width * cardShape };
  const sides = cards.length === 2 ? [0.5, -0.5] : [0, -1, 1];
  return h("box", { style: [size, style] }, cards.slice(0, 3).map((code, place) =>
    h("box", { key: place + ":" + code, style: [size, {
      free: true, left: 0, top: 0, shift: [sides[place] * width * 0.68, -Math.abs(sides[place]) * width * 0.09], turn: sides[place] * -11,
      background: "raised", border: "brass 60%", shadow: "shade", shadowBlur: 8,
      entering: { opacity: 0, shift: [0, -20], turn: 0, transition: "swing" },
    }] }, h("picture", { of: "card:" + code, style: { grow: 1, basis: 0, fit: "stretch" } }))).reverse());
}

// The chooser

const chooserStyles = {
  page: {
    free: true, left: 0, right: 0, top: 0, bottom: 0, padding: "64 0 64 40", background: "night", backgroundFoot: "felt",
    entering: { opacity: 0, transition: "quick" },
  },
  search: { width: 400, height: 60, mobile: { height: 80 } },
  columns: { grow: 1, basis: 0, direction: "row", gap: "gapWide", margin: [0, 20, 0, 0] },
  group: { height: 88, shrink: 0, margin: [0, 0, 0, 8] },
  row: { grow: 1, direction: "row", gap: 14 },
  cell: { grow: 1, basis: 0, direction: "row", gap: 4 },
  tile: {
    grow: 1, basis: 0, direction: "row", align: "center", gap: 18, padding: "10 0 8 0", cut: "14 0 0 0", background: "panelTop",
    transition: "quick", hovered: { background: "raised" }, pressed: { background: "panelFoot" },
  },
  inspect: {
    width: 56, shrink: 0, justify: "center", align: "center", cut: "0 0 14 0", background: "panelFoot",
    transition: "quick", hovered: { background: "raised" }, pressed: { background: "well" },
  },
  face: { width: 116, height: 116, shrink: 0 },
  preview: { width: 420, shrink: 0, padding: "26 14 26 24", gap: 10 },
};
const deckRowPitch = 148;

function groupTitle(name) {
  if (name === "Ai Decks") return tr("练习", "Practice");
  return name === allDecks ? tr("全部卡组", "All Decks") : deckTitle(name) || tr("我的卡组", "My Decks");
}

function GroupEntry({ group, isChosen, onClick }) {
  const picture = group.hasCover ? "cover:" + group.name : "case:" + group.repCase;
  return h("box", { style: chooserStyles.group },
    h("box", { class: "group", onClick, style: [entryStyle, { padding: "10 0 16 0", gap: 12 }, isChosen && chosenStyle] },
      group.name === allDecks ? h(Icon, { path: deckIcons.all, size: 44, style: { margin: 12 } })
        : h("picture", { of: picture, style: { width: 68, height: 68, shrink: 0, fit: "cover", cut: "cutSmall" } }),
      h(Text, { style: { grow: 1, basis: 0, lines: 1 } }, groupTitle(group.name)),
      h("text", { style: [textStyles.number, { color: "quiet" }] }, group.deckCount)));
}

/** The action of the narrow button beside a tile. */
const inspectAction = { name: "inspect", icon: deckIcons.inspect, run: deck => bridge.InspectDeck(deck.group, deck.name) };

function DeckTile({ deck, isOwnDeck, isChosen, autoFocus, action, onPick, onPoint, onFocus }) {
  const point = () => onPoint(deck);
  const focus = () => onFocus(deck);
  const pick = () => {
    playSound("SE_MENU_DECIDE");
    onPick(deck);
  };
  const act = () => {
    playSound("SE_MENU_DECIDE");
    action.run(deck);
  };
  const box = "case:" + deck.deckCase;
  return h("box", { style: chooserStyles.cell },
    h("box", { class: "deck", autoFocus, onClick: pick, onFocus: focus, onPointerEnter: point, style: [chooserStyles.tile, isChosen && chosenStyle] },
      h("box", { style: chooserStyles.face },
        h("picture", { of: deck.owner ? "avatar:" + deck.owner.id : box, style: [chooserStyles.face, { fit: "cover", cut: "cutSmall" }] }),
        deck.owner && h("picture", { of: box, style: { free: true, right: -16, bottom: -10, width: 62, height: 62 } })),
      h("box", { style: { grow: 1, basis: 0 } },
        h(Text, { style: { lines: 2, ellipsis: true, lineHeight: 0.9, mobile: { fontSize: "text" } } }, deckTitle(deck.name)),
        h(Note, { style: { lines: 1, mobile: { fontSize: "textSmall" } } },
          deck.owner ? deck.owner.name : deck.main === 1 ? tr("1张卡", "1 card") : tr("{0}张卡", "{0} cards").replace("{0}", deck.main)),
        deck.owner && !isOwnDeck && h(Difficulty, { character: deck.owner }))),
    h("box", { class: action.name, onClick: act, onFocus: focus, onPointerEnter: point, style: chooserStyles.inspect },
      h(Icon, { path: action.icon, size: 30 })));
}

function deckCounts(deck) {
  return tr("主卡组 {0} · 额外 {1} · 副卡组 {2}", "Main {0} · Extra {1} · Side {2}").replace("{0}", deck.main).replace("{1}", deck.extra).replace("{2}", deck.side);
}

function deckMade(deck) {
  const day = new Date(deck.createdUtc);
  const months = tr("1月 2月 3月 4月 5月 6月 7月 8月 9月 10月 11月 12月",
    "January February March April May June July August September October November December").split(" ");
  return tr("创建于{0}年{1}{2}日", "Made on {2} {1} {0}")
    .replace("{0}", day.getFullYear()).replace("{1}", months[day.getMonth()]).replace("{2}", day.getDate());
}

/** The deck under the pointer or the focus. hint says what a click on it does. The player's duels with the deck say nothing about a bot that plays it. */
function DeckPreview({ deck, isOwnDeck, hint }) {
  const centered = { textAlign: "center" };
  const cards = useMemo(() => deck && JSON.parse(bridge.GetShowcaseJson(deckPath(deck))), [deck]);
  return h(Panel, { style: chooserStyles.preview }, deck && [
    h("box", { key: "stage", style: { height: 530, shrink: 0, align: "center" } },
      h("picture", { of: deck.owner ? "portrait:" + deck.owner.id : "case:" + deck.deckCase, style: { width: 368, height: 368 } }),
      deck.owner && h("box", { style: { width: 300, height: 6, shrink: 0, background: "brass", backgroundFoot: "brassFoot" } }),
      h(Showcase, { cards, width: 144, style: { margin: [0, -68, 0, 0] } })),
    h(Heading, { key: "name", style: [centered, { fontSize: 32, fontSizeMin: 22, lines: deck.owner ? 2 : 4 }] }, deckTitle(deck.name)),
    deck.owner && h(Note, { key: "bio", style: [centered, { color: "ivory", lines: 4, ellipsis: true }] }, deck.owner.bio),
    h("box", { key: "gap", style: { grow: 1 } }),
    hint && h(Note, { key: "hint", style: [centered, { color: "brassLight" }] }, hint),
    h(Note, { key: "counts", style: centered }, deckCounts(deck)),
    !deck.owner && deck.createdUtc > 0 && h(Note, { key: "made", style: centered }, deckMade(deck)),
    isOwnDeck && h(Note, { key: "played", style: centered }, tr("已对局：{0}", "Duels played: {0}").replace("{0}", deck.playCount)),
  ]);
}

function readDecks(group, byDifficulty) {
  const decks = JSON.parse(bridge.ListDecksJson(group));
  for (const deck of decks) deck.owner = deck.characterId && JSON.parse(bridge.GetOwnerJson(deckPath(deck)));
  const rank = deck => deck.owner ? deck.owner.rank : Number.MAX_VALUE;
  return byDifficulty ? decks.sort((one, other) => rank(one) - rank(other)) : decks;
}

function matchingDecks(decks, search) {
  const isChinese = /[\u4e00-\u9fff]/.test(search);
  const sound = text => text.toWellFormed().replaceAll("\ufffe", ""); // what cannot be normalized; files can have any name
  // Nobody types what stands between the parts of a Chinese name.
  const plain = text => sound(isChinese ? text.replace(/[ \u3000·・]/g, "") : text.trim()).normalize().toLowerCase();
  const words = plain(search).split(/\s+/); // in any order, as in the search for cards
  const hasAll = text => words.every(word => text.includes(word));
  return decks.filter(deck => hasAll(plain([deck.name, deckTitle(deck.name), deck.characterName].join("\n"))));
}

/** The found decks of the open group, then those of all groups. A character's deck counts once, though cups have copies of it. */
function nearFirst(near, all) {
  const identity = deck => deck.characterId ? deck.characterId + ":" + deck.name : deckPath(deck);
  const listed = new Set(near.map(identity));
  return [...near, ...all.filter(deck => !listed.has(identity(deck)))];
}

/**
 * The decks of one group. With a search text, those of all groups whose name or owner contains its words, beginning with this group's.
 * With takesFocus, keys and pad begin on one deck, the current one unless begin names another.
 */
function DeckGrid({ group, current, begin = current, search = "", byDifficulty, forBot = byDifficulty, takesFocus, hint, action = inspectAction, onPick }) {
  const width = useGlobal("width");
  const listed = useData(() => readDecks(group, byDifficulty), group);
  const looksFurther = search.trim() !== "" && group !== allDecks;
  const all = useData(() => looksFurther ? readDecks(allDecks, byDifficulty) : [], looksFurther);
  const decks = useMemo(() => nearFirst(matchingDecks(listed, search), matchingDecks(all, search)), [listed, all, search]);
  const start = useMemo(() => Math.max(0, decks.findIndex(deck => deckPath(deck) === begin)), [decks, begin]);
  const [pointed, point] = useState(null);
  const focused = useRef(null);
  const isUntouched = useRef(true);
  const hasPreview = width >= 1880;
  const columns = Math.max(1, Math.floor((width - (hasPreview ? 1000 : 550)) / 440));
  const show = deck => {
    isUntouched.current = false;
    point(deck);
  };
  const row = useCallback(number => h("box", { style: chooserStyles.row }, Array.from({ length: columns }, (_, column) => {
    const index = number * columns + column;
    const deck = decks[index];
    return !deck ? h("box", { key: column, style: chooserStyles.cell }) : h(DeckTile, {
      key: column, deck, isOwnDeck: !forBot, isChosen: deckPath(deck) === current, autoFocus: takesFocus && isUntouched.current && index === start, action, onPick,
      onPoint: show,
      onFocus: deck => {
        focused.current = deck;
        show(deck);
      },
    });
  })), [decks, columns, current, action, takesFocus]);
  return [
    h(List, {
      key: "decks:" + search, class: "deck-grid", count: Math.ceil(decks.length / columns), pitch: deckRowPitch, gap: 12, row,
      startAt: Math.max(0, Math.floor(start / columns) - 2),
      onPointerLeave: () => point(focused.current),
      empty: search ? tr("没有找到卡组。", "No decks found.")
        : action === inspectAction ? tr("这里还没有卡组。可在主菜单的「卡组」中新建。", "No decks here yet. Make one under “Decks” in the main menu.")
          : tr("这里还没有卡组。", "No decks here yet."),
    }),
    hasPreview && h(DeckPreview, { key: "preview", deck: decks.includes(pointed) ? pointed : decks[start], isOwnDeck: !forBot, hint }),
  ];
}

/** The library's groups, after the entry for all of them. */
function useGroups() {
  return useData(() => {
    const listed = JSON.parse(bridge.ListGroupsJson());
    return [{ name: allDecks, deckCount: listed.reduce((sum, group) => sum + group.deckCount - group.copyCount, 0) }, ...listed];
  });
}

/** The groups, with the children below them. The chosen one is in sight when the groups or the visit change. */
function GroupColumn({ groups, group, visit, onOpen, children }) {
  const open = name => {
    playSound("SE_MENU_SELECT_01");
    onOpen(name);
  };
  const scroll = useRef(null);
  const rowsInSight = 7, pitch = 96;
  useEffect(() => {
    const row = groups.findIndex(each => each.name === group);
    scroll.current.scrollTo(Math.max(0, row - rowsInSight + 2) * pitch);
  }, [groups.length, visit]);
  return h("box", { style: { width: 372, shrink: 0, gap: "gap" } },
    h("scroll", { ref: scroll, style: { grow: 1, basis: 0, margin: [0, 0, -20, 0] } }, groups.map(each =>
      h(GroupEntry, { key: each.name, group: each, isChosen: each.name === group, onClick: () => open(each.name) }))),
    children);
}

function DeckSearch({ value, onChange }) {
  return h(Field, { value, kind: "search", hint: tr("搜索", "Search"), style: chooserStyles.search, onChange });
}

/**
 * Covers the page with the deck library. current is a deck path. onPick(group, name) and onRandom(group) do the work, and
 * the chooser stays open if they return false. onClose is called after them, and on back. byDifficulty lists easy owners first, forBot says that a bot will play the deck.
 */
function DeckChooser({ title, current = "", byDifficulty, forBot, onPick, onRandom, onClose }) {
  useNestedView(onClose);
  const groups = useGroups();
  const [chosen, choose] = useState(null);
  const [search, find] = useState("");
  const wanted = chosen !== null ? chosen : current ? current.slice(0, Math.max(0, current.lastIndexOf("/"))) : allDecks;
  const group = groups.some(({ name }) => name === wanted) ? wanted : allDecks;
  const finish = result => result !== false && onClose();
  return h("layer", { class: "chooser", modal: true, onPointerDown: () => {}, style: chooserStyles.page },
    h(PageTitle, { beside: h(DeckSearch, { value: search, onChange: find }) }, title || tr("选择卡组", "Choose a Deck")),
    h("box", { style: chooserStyles.columns },
      h(GroupColumn, { groups, group, onOpen: choose },
        onRandom && h(Button, { text: tr("随机卡组", "Random Deck"), icon: deckIcons.random, plain: true, onClick: () => finish(onRandom(group)) })),
      h(DeckGrid, {
        key: group, group, current, search, byDifficulty, forBot, takesFocus: chosen === null && search === "",
        onPick: deck => finish(onPick(deck.group, deck.name)),
      })));
}
