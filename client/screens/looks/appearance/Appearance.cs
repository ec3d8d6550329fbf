using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The screen on which the player chooses the cosmetic items of each seat, or of the deck being edited.</summary>
public sealed partial class Appearance : ChooserServant
{
    private Condition editedContext;
    private string editedSeat = "0";

    public static Condition condition => Game.appearance.editedContext;

    /// <summary>The mode whose options are edited. A deck has none.</summary>
    internal static DuelMode Mode => (DuelMode)condition;

    /// <summary>The seat that the view edits: one of <see cref="SeatOptions.Seats"/>.</summary>
    public static string player
    {
        get => Game.appearance.editedSeat;
        set => Game.appearance.editedSeat = value;
    }

    public override int Depth => 7;

    internal static bool IsEditingDeck => condition == Condition.DeckEditor;

    public void SwitchCondition(Condition context) => editedContext = context;

    public override void Initialize()
    {
        base.Initialize();
        LoadSettingAssets().Forget();
    }

    public override void PerFrameFunction()
    {
        if (NeedResponseInput() && UserInput.WasGamepadButtonNorthPressed && GetUI<AppearanceUI>() is { InPickupPage: true } view) view.OnPickupChange();
        base.PerFrameFunction();
    }

    public override void OnExit()
    {
        if (IsEditingDeck) Game.ShiftToServant(Game.deckEditor);
        else base.OnExit();
    }
}
