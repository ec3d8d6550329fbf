// Two people at a table, each with a deck: the scene of the solo page and of the room.
// A seat has its number (0 left, 1 right), the picture of a person or a character or neither, and, if it is valid, a deckCase and the pickup cards.

const stageWidth = 1920;
const swapIcon = "M4 8 H19 M15 4 L19 8 L15 12 M20 16 H5 M9 12 L5 16 L9 20";

const tableStyles = {
  portrait: { free: true, top: 96, width: 620, height: 620, entering: { opacity: 0, shift: [0, -50], transition: "swing" } },
  sitter: { free: true, top: 96, width: 620, height: 484 },
  table: { free: true, left: -240, bottom: 0, width: 2400, height: 760 },
  things: { free: true, top: 580, width: 644, height: 250, transition: "quick", hovered: { shift: [0, 10] } },
  deckCase: { free: true, top: 30, width: 220, height: 220, entering: { opacity: 0, scale: 0.85, transition: "swing" } },
  plate: { free: true, bottom: 24, width: 660, height: 230, padding: "26 14 26 22", gap: 2, justify: "spaceBetween" },
  deckButton: { grow: 1, basis: 0, shrink: 1, justify: "spaceBetween", padding: "22 0 16 0", mobile: { height: 72 } },
  iconButton: { width: 64, minWidth: 64, padding: 0, mobile: { width: 72, height: 72 } },
  middle: { free: true, left: 800, bottom: 46, width: 320, gap: 22, align: "center" },
  start: { width: 320, height: 104, cut: 22, shadowBlur: 12, mobile: { height: 104 } },
  startText: { color: "ink", font: "Title", fontSize: 48, bold: true },
};

/** The style of figures who were there on the page before: they do not enter again. */
const settledStyle = { entering: { opacity: 1, shift: [0, 0] } };

/** Returns a place on the stage at this distance from the seat's own side: seat 0 is on the left, seat 1 on the right. */
function fromSide(seat, distance) {
  return seat === 1 ? { right: distance } : { left: distance };
}

function Sitter({ seat, isSettled }) {
  const picture = seat.person || (seat.character ? "portrait:" + seat.character.id : "guest");
  const style = [tableStyles.portrait, fromSide(seat.number, 150), !seat.valid && !seat.occupied && { light: 0, opacity: 0.45 }, isSettled && settledStyle];
  return [h("picture", { key: picture, of: picture, style })];
}

/** For the mouse, figures, names and decks do what keys and pad have a button for. */
function choosing(onChoose) {
  return e => e.button === "left" && e.clicks > 0 && onChoose(); // a finger that only passes by has none
}

function DeckOnTable({ seat, onChoose, isSettled }) {
  return seat.valid && h("box", { class: "things", onPointerUp: choosing(onChoose), style: [tableStyles.things, fromSide(seat.number, 126)] },
    h(Showcase, { cards: seat.pickup, width: 150, style: [{ free: true, top: 0 }, fromSide(seat.number, 324)] }),
    h("picture", { key: seat.deckCase, of: "case:" + seat.deckCase, style: [tableStyles.deckCase, fromSide(seat.number, 0), isSettled && settledStyle] }));
}

function PlateButton({ class: name, style, onClick, disabled, meaning, children }) {
  const press = () => {
    playSound("SE_MENU_DECIDE");
    onClick();
  };
  return h("box", { class: name, onClick: press, disabled, meaning, style: [buttonStyles.plain, style] }, children);
}

/** The row of a plate in which a seat's deck is changed. */
function DeckButtons({ side, deckName, disabled, onChoose, onRandom, onInspect }) {
  return h(Row, { style: { gap: 10 } },
    h(PlateButton, { class: "choose-" + side, style: tableStyles.deckButton, disabled, onClick: onChoose },
      h(Text, { style: { grow: 1, basis: 0, lines: 2, lineHeight: 0.85, fontSizeMin: 20, ellipsis: true } }, deckTitle(deckName) || tr("选择卡组", "Choose a Deck")),
      h(Icon, { path: "M6 9 L12 15 L18 9", size: 28 })),
    h(PlateButton, { class: "random-" + side, style: tableStyles.iconButton, disabled, meaning: tr("随机卡组", "Random Deck"), onClick: onRandom },
      h(Icon, { path: deckIcons.random, size: 36 })),
    h(PlateButton, { class: "inspect-" + side, style: tableStyles.iconButton, disabled: !deckName, meaning: tr("看看这副卡组", "View the Deck"), onClick: onInspect },
      h(Icon, { path: deckIcons.inspect, size: 36 })));
}

/** Who sits on a seat, with the buttons to change its deck. onRandom gets the group to draw from. */
function SeatPlate({ seat, side, name, note, beside, onChoose, onRandom }) {
  return h(Panel, { style: [tableStyles.plate, fromSide(seat.number, 110)] },
    h(Row, null, h("box", { class: "name", onPointerUp: choosing(onChoose), style: { grow: 1, basis: 0 } }, h(Heading, { style: { lines: 1 } }, name)), beside),
    h(Note, { style: { grow: 1, basis: 0, lines: 2, ellipsis: true, mobile: { fontSize: "textSmall" } } }, note),
    h(DeckButtons, {
      side, onChoose, deckName: seat.valid && seat.name,
      onRandom: () => onRandom(seat.valid ? seat.group : allDecks),
      onInspect: () => bridge.InspectDeck(seat.group, seat.name),
    }));
}

/** The large button between the plates, plain while something else comes first. onClick returns false if the game refuses. */
function MainButton({ class: name, text, onClick, plain }) {
  const press = () => playSound(onClick() === false ? "SE_MENU_CANCEL" : "SE_MENU_DECIDE");
  const kind = plain ? "plain" : "brass";
  return h("box", { class: name, autoFocus: true, main: !plain, onClick: press, style: [buttonStyles[kind], tableStyles.start] },
    h("text", { style: [tableStyles.startText, { color: buttonTexts[kind].color }] }, text));
}

/** Laid out for a screen of 16 to 9, and shrunk towards the lower edge on a narrower one. Its children lie in front. */
function Table({ seats, onChoose, isSettled, children }) {
  const width = useGlobal("width");
  const scale = Math.min(1, width / stageWidth);
  const style = { free: true, left: (width - stageWidth) / 2, bottom: 0, width: stageWidth, height: 1080, scale, shift: [0, (scale - 1) * 540] };
  return h("box", { style },
    seats.map(seat => h(Sitter, { key: seat.number, seat, isSettled })),
    h("picture", { of: "table", style: tableStyles.table }),
    onChoose && seats.map(seat =>
      h("box", {
        key: seat.number, class: "sitter", onPointerUp: choosing(() => onChoose(seat.number)), style: [tableStyles.sitter, fromSide(seat.number, 150)],
      })),
    seats.map(seat => h(DeckOnTable, { key: seat.number, seat, isSettled, onChoose: () => onChoose(seat.number) })),
    children);
}
