// Nobody sees this page. A worker shows it to itself while the program starts, so that the first real page comes at once.

function Everything() {
  // The effect after each render asks for the next round until 3 ends it, so round runs 0, 1, 2,
  // 3: one mount and three updates.
  const [round, next] = useState(0);
  useEffect(() => { if (round < 3) next(round + 1); }, [round]);
  // Most props depend on round, so the updates have real changes to apply: the cards grow from 5
  // to 8, the progress goes from 0 to 1, and the dialog is added at round 2 and removed at 3.
  return h("box", { style: { grow: 1 } },
    h(Panel, { title: "Title " + round }, h(Row, null, h(Button, { text: "One", icon: "M4 4 H20", onClick: () => {} }), h(Button, { text: "Two", plain: true, onClick: () => {} }))),
    h(Tabs, { tabs: [{ id: 0, text: "A" }, { id: 1, text: "B" }, { id: 2, text: "C" }], now: round, onChange: next }),
    h(Check, { text: "Check", isOn: round % 2 === 0, onChange: () => {} }),
    h(Choice, { title: "Choice", options: [{ id: 1, text: "One" }], now: round, onChange: () => {} }),
    h(Field, { value: "" + round, hint: "Hint" }),
    h("box", { style: { direction: "row" } }, Array.from({ length: 5 + round }, (_, i) => h(Card, { key: i * round, title: "Card " + i, note: "Note" }))),
    h(Seat, { name: "Guest", isReady: round > 1 }), h(Seat, {}), h(Progress, { share: round / 3 }),
    h(List, { class: "rows", count: 60, pitch: 60, row: i => h(Entry, { text: "Row " + (i + round), note: i, onClick: () => {} }) }),
    round === 2 && h(Dialog, { title: "Dialog", buttons: h(Button, { text: "Close", onClick: () => {} }) }, "Text"));
}

mount(Everything);
