// Tournaments: the formats to enter, the bracket of the running one, and its results.

const pagePadding = 64;

const cupStyles = {
  page: { grow: 1, padding: [pagePadding, 0, pagePadding, 36] },
  columns: { grow: 1, basis: 0, direction: "row", gap: "gapWide", margin: [0, 14, 0, 0] },
  side: { shrink: 0, gap: 12 },
  center: { textAlign: "center" },
  line: { grow: 1, basis: 0, lines: 1 },
  spring: { grow: 1, basis: 0 },
  main: { height: 84, mobile: { height: 92 } },
};

/** The width of the panel at the right; smaller on a narrow screen, where the names beside it need the room. */
function useSideWidth() {
  return useGlobal("width") < 1700 ? 400 : 500;
}

function trophyOf(formatId) {
  return "trophy:" + formatId;
}

function roundTitle(cup, match) {
  return match.bronze ? tr("季军赛", "Third Place") : (cup.roundPlan[match.round] || {}).title;
}

/** "5th-8th" in the player's language. */
function placeText(standing) {
  return tr("第{n}名", "{place}").replace("{n}", standing.label.replace(/[a-z]/g, "")).replace("{place}", standing.label);
}

function Avatar({ entrant, size }) {
  const style = { width: size, height: size, shrink: 0, fit: "cover", background: "well", cut: size / 7 };
  return h("picture", { of: entrant.hasArt ? "avatar:" + entrant.characterId : "guest", style });
}

// Choosing a format

const formatTileStyle = [tileStyle, { width: "auto", grow: 1, basis: 0, gap: 2, padding: "10 14 10 18", background: "panelTop 92%" }];

function FormatTile({ format, isChosen, onChoose }) {
  const font = useGlobal("width") < 1700 ? "Text" : "Title";
  const choose = () => {
    playSound("SE_MENU_SELECT_01");
    onChoose(format.id);
  };
  return h("box", { class: "format", onClick: choose, style: [formatTileStyle, isChosen && { border: "brassLight", borderWidth: 3 }] },
    h("picture", { of: trophyOf(format.id), style: { grow: 1, basis: 0, fit: "contain", light: format.available ? 1 : 0.35 } }),
    h(Text, { style: { height: 84, lines: 2, textAlign: "center", font, mobile: { fontSize: "text" } } }, format.name),
    h(Note, { style: { lines: 1, textAlign: "center" } }, tr("{n}人", "{n} duelists").replace("{n}", format.size)));
}

function FormatGrid({ formats, chosen, onChoose }) {
  const columns = 4;
  const rows = Array.from({ length: Math.ceil(formats.length / columns) }, (_, row) => row * columns);
  return h("scroll", { style: cupStyles.spring }, rows.map(first =>
    h("box", { key: first, style: { height: 432, shrink: 0, direction: "row", gap: "gap", margin: [0, 8, 0, 8] } },
      Array.from({ length: columns }, (_, column) => formats[first + column]).map((format, column) => format
        ? h(FormatTile, { key: column, format, isChosen: format === chosen, onChoose })
        : h("box", { key: column, style: cupStyles.spring })))));
}

function RoundLine({ title, round }) {
  return h(Row, { style: { shrink: 0 } },
    h("picture", { of: "map:" + round.mapId, style: { width: 72, height: 72, shrink: 0, fit: "contain" } }),
    h("box", { style: cupStyles.spring }, h(Text, { style: { lines: 1 } }, title), h(Note, { style: { lines: 1 } }, round.mapName || "")));
}

function Lobby() {
  const formats = useData(() => JSON.parse(bridge.ListFormatsJson()));
  const deck = useData(() => JSON.parse(bridge.GetEntryDeckJson()));
  const [chosenId, choose] = useState(null);
  const [isChoosingDeck, chooseDeck] = useState(false);
  const format = formats.find(({ id }) => id === chosenId) || formats[0];
  const shortage = tr("需要{n}名对手，现有{m}名。", "Needs {n} opponents, has {m}.").replace("{n}", format.size - 1).replace("{m}", format.poolSize);
  return h("box", { style: cupStyles.columns },
    h(FormatGrid, { formats, chosen: format, onChoose: choose }),
    h(Panel, { title: format.name, style: [cupStyles.side, { width: useSideWidth() }] },
      h(Note, { style: { lines: 3 } }, format.blurb || ""),
      format.rounds.map((round, number) => h(RoundLine, { key: number, title: round.title, round })),
      h("box", { style: [cupStyles.spring, { align: "center", justify: "center", clip: true }] },
        deck.valid && h(Showcase, { cards: deck.pickup, width: format.size > 8 ? 80 : 120 })),
      h(Note, { style: !format.available && { color: "attention" } }, format.available ? tr("参赛卡组", "Your deck") : shortage),
      h(DeckButtons, {
        side: "entry", deckName: deck.valid && deck.name, onChoose: () => chooseDeck(true),
        onRandom: () => bridge.RandomizeEntryDeck(deck.valid ? deck.group : allDecks),
        onInspect: () => bridge.InspectDeck(deck.group, deck.name),
      }),
      h(Button, { text: tr("报名参赛", "Sign Up"), autoFocus: true, disabled: !format.available, style: cupStyles.main, onClick: () => bridge.Enter(format.id) })),
    isChoosingDeck && h(DeckChooser, {
      title: tr("选择你的卡组", "Choose Your Deck"), current: deck.path, onClose: () => chooseDeck(false),
      onPick: (group, name) => bridge.SetEntryDeck(group, name), onRandom: group => bridge.RandomizeEntryDeck(group),
    }));
}

// The bracket

const bracketSize = { height: 888, top: 60, padding: 24 };

const captionStyle = { lines: 1, textAlign: "center", color: "brassLight", fontSizeMin: 20 };

function Slot({ cup, match, id, life, height, showsLife, isNarrow }) {
  const entrant = cup.entrants[id];
  const isOut = match.played && match.winner !== id;
  const color = isOut ? "quiet" : id === cup.you ? "nearSide" : match.played ? "brassLight" : "ivory";
  const style = { height, direction: "row", align: "center", gap: 8, padding: "6 0 10 0" };
  if (!entrant) return h("box", { style }, h("box", { style: { width: height - 10, height: height - 10, background: "quiet 10%", cut: height / 8 } }));
  return h("box", { style },
    h("box", { style: isOut && { opacity: 0.4 } }, h(Avatar, { entrant, size: height - 10 })),
    h("text", { style: [cupStyles.line, { color, fontSize: height > 60 ? "text" : "textSmall", fontSizeMin: 18, font: isNarrow ? "Narrow" : "Text", bold: id === cup.you }] }, entrant.name),
    showsLife && match.played && h("text", { style: { color, font: "Narrow", fontSize: height > 60 ? "text" : "textSmall", lines: 1, shrink: 0 } }, Math.max(0, life)));
}

/** Where the matches stand: the rounds in columns, each match between its two suppliers, and the bronze match below the final. */
function bracketLayout(cup, width) {
  const { height, top, padding } = bracketSize;
  const gap = width < 1000 ? 16 : 32; // names need the room
  const column = (width - 2 * padding + gap) / cup.rounds;
  const slot = cup.size > 8 ? 47 : cup.size > 4 ? 62 : 84;
  const middle = match => top + (height - top) * (match.bronze ? 0.87 : (match.index + 0.5) / (cup.size >> (match.round + 1)));
  return { slot, gap, width: column - gap, left: round => padding + round * column, middle };
}

/** The line from a supplying match, lit once its winner has moved on. */
function Feed({ from, to, layout }) {
  const toY = layout.middle(to) + (from.index % 2 - 0.5) * layout.slot; // the winner's own slot
  const [x, fromY] = [layout.left(to.round) - layout.gap, layout.middle(from)];
  const half = layout.gap / 2;
  const stroke = (key, left, top, width, height) =>
    h("box", { key, style: { free: true, left, top: top - 1, width, height, background: from.played ? "brass" : "quiet 30%" } });
  return [stroke(0, x, fromY, half - 1, 3), stroke(1, x + half - 1, Math.min(fromY, toY), 3, Math.abs(toY - fromY) + 3), stroke(2, x + half + 2, toY, half - 2, 3)];
}

function Bracket({ cup }) {
  const width = useGlobal("width") - 2 * pagePadding - useSideWidth() - 28;
  const layout = bracketLayout(cup, width);
  const place = (round, top, more) => ({ free: true, left: layout.left(round), top, width: layout.width, ...more });
  const caption = (key, text, round, top) => h(Note, { key, style: place(round, top, captionStyle) }, text);
  const slot = (match, id, life) => h(Slot, { cup, match, id, life, height: layout.slot, showsLife: layout.width > 320, isNarrow: layout.width < 220 });
  const final = cup.matches.at(-1);
  const feeds = cup.matches.filter(match => !match.bronze && match !== final).map(from =>
    [from, cup.matches.find(to => !to.bronze && to.round === from.round + 1 && to.index === from.index >> 1)]);
  return h("box", { style: [panelStyle, cupStyles.spring, { padding: 0 }] },
    cup.roundPlan.map((round, number) => caption("round" + number, round.title, number, 16)),
    cup.matches.filter(match => match.bronze).map(match => caption("bronze", roundTitle(cup, match), match.round, layout.middle(match) - layout.slot - 40)),
    h("picture", { of: trophyOf(cup.formatId), style: place(final.round, 76, { height: layout.middle(final) - layout.slot - 92, fit: "contain" }) }),
    feeds.map(([from, to]) => h(Feed, { key: "feed" + from.id, from, to, layout })),
    cup.matches.map(match => h("box", {
      key: match.id, class: "match",
      style: place(match.round, layout.middle(match) - layout.slot, {
        background: match.isNext ? "raised" : "well", border: match.isNext ? "attention" : "brass 30%", borderWidth: match.isNext ? 3 : 1.5, cut: "cutSmall",
      }),
    }, slot(match, match.a, match.lifeA), slot(match, match.b, match.lifeB))));
}

// Beside the bracket

function NextMatch({ cup }) {
  const match = cup.matches[cup.nextMatchId];
  const foe = match && cup.entrants[match.a === cup.you ? match.b : match.a];
  const owner = useData(() => foe && JSON.parse(bridge.GetOwnerJson(foe.deckPath)), foe && foe.deckPath);
  return h(Panel, { title: tr("下一位对手", "Next Opponent"), style: [cupStyles.side, { width: useSideWidth() }] },
    foe && [
      h("picture", { key: "portrait", of: foe.hasArt ? "portrait:" + foe.characterId : "guest", style: { grow: 1, basis: 0, fit: "stand", background: "well", cut: "cut" } }),
      h(Row, { key: "name" }, h(Text, { style: [cupStyles.line, { fontSizeMin: 20 }] }, foe.name), owner && h(Difficulty, { character: owner })),
      h(Note, { key: "deck", style: { lines: 1 } }, deckTitle(foe.deckName)),
      h(RoundLine, { key: "round", title: roundTitle(cup, match), round: cup.roundPlan[match.round] || {} }),
      h(Button, { key: "start", text: tr("开始对局", "Start Match"), autoFocus: true, style: cupStyles.main, onClick: () => bridge.StartMatch() }),
    ],
    h(Button, { text: tr("退出比赛", "Drop Out"), plain: true, onClick: () => bridge.DropOut() }));
}

/** Comes up once the curtain over the page has gone. */
const trophyStyle = { height: 280, shrink: 0, entering: { opacity: 0, scale: 0.6, transition: 0.5, delay: 1.4 } };

const standingHeight = 60;

function isChampion(cup) {
  return cup.standings.some(({ entrantId, place }) => entrantId === cup.you && place === 1);
}

function Standings({ cup, onDone }) {
  const width = useSideWidth();
  const hasWon = isChampion(cup);
  const title = hasWon ? tr("你是冠军！", "You are the champion!") : tr("最终排名", "Final Standings");
  const list = useRef(null);
  useEffect(() => {
    const place = cup.standings.findIndex(({ entrantId }) => entrantId === cup.you);
    list.current.scrollTo((place + 1) * standingHeight - list.current.rect().height); // so far that the player finds himself
  }, []);
  return h(Panel, { title, style: [cupStyles.side, { width }] },
    hasWon && h("picture", { of: trophyOf(cup.formatId), style: trophyStyle }),
    h("scroll", { ref: list, style: cupStyles.spring }, cup.standings.map(standing =>
      h(Row, { key: standing.entrantId, style: [{ height: standingHeight, shrink: 0, gap: 12, padding: "10 0", cut: "cutSmall" }, standing.entrantId === cup.you && chosenStyle] },
        h("text", { style: [textStyles.number, { width: cup.size > 4 ? 112 : 80, shrink: 0, lines: 1, color: standing.place <= 3 ? "brassLight" : "quiet" }] }, placeText(standing)),
        h(Avatar, { entrant: cup.entrants[standing.entrantId], size: 46 }),
        h(Text, { style: [cupStyles.line, { fontSize: "textSmall", fontSizeMin: 18, lines: 2 }] }, cup.entrants[standing.entrantId].name)))),
    h(Button, { text: tr("完成", "Done"), autoFocus: true, style: cupStyles.main, onClick: onDone }));
}

// The statistics of a duel

const statRows = [
  ["lifeEnd", "最终基本分", "Life points left"],
  ["damageDealt", "造成伤害", "Damage dealt"],
  ["biggestHit", "最大一击", "Biggest hit"],
  ["healed", "回复量", "Life points gained"],
  ["normalSummons", "通常召唤次数", "Normal Summons"],
  ["specialSummons", "特殊召唤次数", "Special Summons"],
  ["spellsActivated", "发动魔法", "Spells activated"],
  ["trapsActivated", "发动陷阱", "Traps activated"],
  ["monsterEffects", "怪兽效果次数", "Monster effects"],
  ["attacks", "攻击次数", "Attacks declared"],
];

function StatRow({ name, you, foe, isShaded }) {
  const number = (value, other, color) =>
    h("text", { style: [textStyles.number, { width: 220, textAlign: "center", color: value > other ? color : "quiet" }] }, Math.max(0, value));
  return h(Row, { style: { height: 46, background: isShaded ? "well 60%" : "well 0%" } },
    number(you, foe, "nearSide"), h(Note, { style: [cupStyles.line, cupStyles.center, { color: "ivory" }] }, name), number(foe, you, "farSide"));
}

function DuelResult({ cup, result, onClose }) {
  const { line } = result;
  const match = cup.matches[result.matchId];
  const sides = match ? [cup.you, match.a === cup.you ? match.b : match.a].map(id => cup.entrants[id]) : [];
  const duration = Math.floor(line.seconds / 60) + ":" + String(line.seconds % 60).padStart(2, "0");
  const length = tr("{n}回合", "Turn {n}").replace("{n}", line.turns) + " · " + duration;
  const side = entrant => entrant && h("box", { style: { width: 220, align: "center", gap: 4 } },
    h(Avatar, { entrant, size: 96 }), h(Note, { style: { lines: 1, color: "ivory" } }, entrant.name));
  const buttons = h(Button, { text: tr("关闭", "Close"), autoFocus: true, onClick: onClose });
  return h(Dialog, { title: result.bronze ? tr("季军赛", "Third Place") : result.roundTitle, onClose, buttons },
    h(Row, { style: { width: 860 } },
      side(sides[0]),
      h("box", { style: cupStyles.spring },
        h("text", { style: { font: "Title", fontSize: "title", textAlign: "center", color: line.win ? "ready" : "refusal" } },
          line.win ? tr("胜利", "Victory") : tr("败北", "Defeat")),
        h(Note, { style: cupStyles.center }, [line.reason, length].filter(Boolean).join("\n"))),
      side(sides[1])),
    h("box", null, statRows.map(([key, ...name], row) =>
      h(StatRow, { key, name: tr(...name), you: line.you[key], foe: line.foe[key], isShaded: row % 2 === 0 }))));
}

function Draw({ onClose }) {
  return h(Dialog, { title: tr("平局", "Draw"), onClose, buttons: h(Button, { text: tr("关闭", "Close"), autoFocus: true, onClick: onClose }) },
    h(Text, null, tr("不分胜负，本场重赛。", "Nobody won, so this match is played again.")));
}

// The page

function Cup({ cup, onDone }) {
  return h("box", { style: cupStyles.columns },
    h(Bracket, { cup }),
    cup.status === "Finished" ? h(Standings, { cup, onDone }) : h(NextMatch, { cup }));
}

function LastCup({ cup, onClose }) {
  useNestedView(onClose);
  return h(Cup, { cup, onDone: onClose });
}

function Tournament() {
  useEffect(() => bridge.NotifyReady(), []);
  const active = useData(() => JSON.parse(bridge.GetTournamentJson()));
  const last = useData(() => JSON.parse(bridge.GetLastTournamentJson()));
  const result = useData(() => JSON.parse(bridge.GetLastResultJson()));
  const isDraw = useGlobal("resultIsDraw");
  const [showsLast, showLast] = useState(false);
  const [dialog, showDialog] = useState(null);
  useSignal("resultVersion", () => {
    const hasWon = isChampion(JSON.parse(bridge.GetTournamentJson()));
    showDialog(isDraw ? "draw" : hasWon ? null : "result"); // a champion sees the trophy first
  });
  useSignal("resetVersion", () => showDialog(null));
  const cup = active || (showsLast ? last : null);
  const closeDialog = () => showDialog(null);
  const link = (text, onClick) => h(Button, { key: text, text, plain: true, style: { height: 60, mobile: { height: 80 } }, onClick });
  const beside = cup ? result && link(tr("上一场决斗", "Last Duel"), () => showDialog("result"))
    : last && link(tr("上届比赛", "Last Tournament"), () => showLast(true));
  return h("box", { style: cupStyles.page },
    h(PageTitle, { beside, hasDoor: false }, cup ? cup.formatName : tr("锦标赛", "Tournament")),
    active ? h(Cup, { cup, onDone: () => bridge.AcknowledgeResults() }) : cup ? h(LastCup, { cup, onClose: () => showLast(false) }) : h(Lobby),
    dialog === "draw" && h(Draw, { onClose: closeDialog }),
    dialog === "result" && cup && result && h(DuelResult, { cup, result, onClose: closeDialog }));
}

mount(Tournament);
