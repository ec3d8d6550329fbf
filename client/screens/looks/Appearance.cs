using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The screen on which the player chooses the cosmetic items of each seat, or of the deck being edited.</summary>
public sealed partial class Appearance() : UnbuiltServant("外观", "Appearance")
{
    public enum Condition { Duel, Watch, Replay, DeckEditor }

    private Condition editedContext;
    private string editedSeat = "0";

    public static Condition condition => Game.appearance.editedContext;

    /// <summary>The seat that the view edits: one of <see cref="ConfigKeys.Seats"/>.</summary>
    public static string player
    {
        get => Game.appearance.editedSeat;
        set => Game.appearance.editedSeat = value;
    }

    /// <summary>The item-kind tab that had the focus last.</summary>
    public SelectionToggle? lastSelectedToggle { get; set; }

    /// <summary>The item row that had the focus last.</summary>
    public SelectionToggle? lastSelectedItem { get; set; }

    public override int Depth => 7;

    public override float SubBlackAlpha => 0.9f;

    private IAppearanceView? View => servantUI.Alive() ? servantUI as IAppearanceView : null;

    public void SwitchCondition(Condition context) => editedContext = context;

    public override void Initialize()
    {
        base.Initialize();
        LoadSettingAssets().Forget();
    }

    public override void PerFrameFunction()
    {
        if (!NeedResponseInput() || View is not { } view) return;
        if (UserInput.WasLeftShoulderPressed && view.CanSwitchSeats) view.OnPlayerLeft();
        if (UserInput.WasRightShoulderPressed && view.CanSwitchSeats) view.OnPlayerRight();
        if (UserInput.WasGamepadButtonNorthPressed && view.InPickupPage) view.OnPickupChange();
        base.PerFrameFunction();
    }

    public override void Select(bool forced)
    {
        if (View is { } view && lastSelectable.Alive() && !view.IsItemRow(lastSelectable.Node) && !view.IsGenreTab(lastSelectable.Node)) lastSelectable = null;
        base.Select(forced);
    }

    /// <summary>With keys or pad, back first leads from a page to its tab.</summary>
    public override void OnReturn()
    {
        if (inTransition) return;
        if (returnAction is { } action)
        {
            action();
            return;
        }
        Sounds.PlaySE("SE_MENU_CANCEL");
        if (!IsFocusOnPage()) OnExit();
        else if (lastSelectedToggle.Alive()) lastSelectedToggle.Node.Get<Engine.Elements.Control>()?.Select();
        else servantUI!.SelectDefaultSelectable();
    }

    public override void OnExit()
    {
        returnServant = editedContext == Condition.DeckEditor ? Game.deckEditor : Game.setting;
        if (editedContext == Condition.DeckEditor) Game.ShiftToServant(returnServant);
        else base.OnExit();
    }

    private bool IsFocusOnPage() =>
        UserInput.IsCursorLocked && View is { } view && Node.Tree!.Events.Focus.Selected is { } selected
        && (view.IsItemRow(selected) || selected == view.InputPlayerName?.Node);
}
