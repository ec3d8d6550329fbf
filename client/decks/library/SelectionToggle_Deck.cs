using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>A tile of the deck grid: a deck, or the tile that creates one. In a multi-select layout a click marks it.</summary>
public class SelectionToggle_Deck : SelectionToggle_ScrollRectItem
{
    public string deckName { get; set; } = "";
    public int deckCase { get; set; }
    public int card0 { get; set; }
    public int card1 { get; set; }
    public int card2 { get; set; }
    public string protector { get; set; } = "";

    /// <summary>It shows a check box, which <see cref="SelectionToggle.isOn"/> ticks.</summary>
    public bool toggleMode { get; set; }

    /// <summary>The showcase stays up without the pointer.</summary>
    public bool forcedPickup { get; private set; }

    [Contract] public bool pickuping => Showcase.IsRaised;

    protected virtual bool IsDeck => index != 0;

    private DeckShowcase Showcase => GetElement<DeckShowcase>("DeckCaseIcon")!;

    private DeckSelectorUI View => Node.GetInParents<DeckSelectorUI>()!;

    public override void Refresh()
    {
        SetElementActive("DeckCaseIcon", IsDeck);
        SetElementActive("TextDeckName", IsDeck);
        SetElementActive("IconAddDeck", !IsDeck);
        SoundLabelPointerEnter = IsDeck ? "SE_DECK_CARD_SELECT" : "";
        SoundLabelSelectedGamePad = IsDeck ? "SE_DECK_CARD_SELECT" : "SE_MENU_OVERLAP_02";
        SetText("TextDeckName", Loc.DeckTitle(deckName));
        ShowMark();
        if (IsDeck) Showcase.Show(deckCase, protector, [card0, card1, card2]);
        Showcase.SetRaised(IsDeck && (forcedPickup || hoverd));
    }

    public void ShowPickup(bool forced)
    {
        forcedPickup |= forced;
        Showcase.SetRaised(IsDeck);
    }

    public void HidePickup(bool forced)
    {
        if (forced) forcedPickup = false;
        if (!forcedPickup) Showcase.SetRaised(false);
    }

    public void ShowToggle() => SetToggleMode(true);

    public void HideToggle() => SetToggleMode(false);

    public override void OnClick()
    {
        if (View.buttonLayoutSwitching) return;
        if (IsDeck && toggleMode)
        {
            isOn = !isOn;
            ShowMark();
            View.Mark(index, isOn);
            Sounds.PlaySE(isOn ? SoundLabelClickOn : SoundLabelClickOff);
            return;
        }
        PlayClick();
        if (IsDeck) Program.instance.deckSelector.Pick(new DeckKey(View.deckType, deckName));
        else View.DeckCreate();
    }

    public override void OnSubmit() => OnClick();

    public override void OnSelect(bool playSE)
    {
        base.OnSelect(playSE);
        RememberTile();
    }

    public override void HoverOn()
    {
        base.HoverOn();
        ShowPickup(forced: false);
    }

    public override void HoverOff(bool forced = false)
    {
        base.HoverOff();
        HidePickup(forced: false);
    }

    public override int GetColumnsCount() => list?.GetColumnCount() ?? 1;

    public override int GetButtonsCount() => list?.items.Count ?? 1;

    public override void OnNavigationUpBorder() => LeaveGrid(MoveDirection.Up);

    public override void OnNavigationDownBorder() => LeaveGrid(MoveDirection.Down);

    // The tick shows the mark; the looks of a row that is on are not used.
    public override void ToggleOn() { }

    public override void ToggleOff() { }

    public override void ToggleOnNow() { }

    public override void ToggleOffNow() { }

    protected virtual void RememberTile() => Program.instance.deckSelector.lastSelectedDeckItem = this;

    protected void SetText(string label, string text) => GetElement<Label>(label)!.Text = text;

    protected override void OnCreated()
    {
        base.OnCreated();
        exclusiveToggle = toggleWhenSelected = manuallySetNavigation = simpleMove = false;
        selectedWhenHover = true;
    }

    private void LeaveGrid(MoveDirection direction) => Selectable?.MoveOn(direction);

    private void SetToggleMode(bool on)
    {
        (toggleMode, isOn) = (on, false);
        ShowMark();
    }

    private void ShowMark()
    {
        SetElementActive("SelectedStateToggle", IsDeck && toggleMode);
        SetElementActive(LABEL_GO_ICONON, isOn);
    }
}
