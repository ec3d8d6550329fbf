using Corvane3.Engine.Events;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The frame of the settings screen: tabs with their pages and, over a duel, the ways out of it.</summary>
public sealed partial class SettingServantUI : ServantUI
{
    public SelectionToggle_Setting defaultToggle { get; set; } = null!;
    public SelectionToggle_Setting ToggleSystem { get; set; } = null!;
    public SelectionToggle_Setting ToggleDuel { get; set; } = null!;
    public SelectionToggle_Setting ToggleWatch { get; set; } = null!;
    public SelectionToggle_Setting ToggleReplay { get; set; } = null!;
    public SelectionToggle_Setting TogglePort { get; set; } = null!;
    public SelectionToggle_Setting ToggleExpansions { get; set; } = null!;
    public SelectionToggle_Setting ToggleAbout { get; set; } = null!;
    public SelectionButton ButtonResume { get; set; } = null!;
    public SelectionButton ButtonCheckDecks { get; set; } = null!;
    public SelectionButton ButtonRetry { get; set; } = null!;
    public SelectionButton ButtonSurrender { get; set; } = null!;

    private static KelCoreUI? Hud => Program.instance.kelcore.GetUI<KelCoreUI>();

    /// <summary>The buttons of the left column, from top to bottom.</summary>
    private SelectionButton[] LeftColumn =>
    [
        ToggleSystem, ToggleDuel, ToggleWatch, ToggleReplay, TogglePort, ToggleExpansions, ToggleAbout,
        ButtonCheckDecks, ButtonRetry, ButtonSurrender, ButtonResume,
    ];

    public override void SelectDefaultSelectable()
    {
        defaultToggle.SetToggleOn();
        defaultToggle.ScrollRectToTop();
        defaultToggle.Selectable!.Select();
    }

    public override void ShowEvent()
    {
        RefreshRows();
        var inMenu = !SettingServant.IsOverDuel;
        var duel = inMenu ? null : Hud;
        var condition = inMenu ? KelCore.Condition.N : KelCore.condition;
        ToggleDuel.Node.Active = inMenu || condition == KelCore.Condition.Duel;
        ToggleWatch.Node.Active = inMenu || condition == KelCore.Condition.Watch;
        ToggleReplay.Node.Active = inMenu || condition == KelCore.Condition.Replay;
        TogglePort.Node.Active = ToggleExpansions.Node.Active = inMenu;
        ButtonResume.Node.Active = ButtonSurrender.Node.Active = !inMenu;
        ButtonCheckDecks.Node.Active = condition == KelCore.Condition.Duel && !KelCore.inPuzzle;
        ButtonRetry.Node.Active = duel is { CanRetry: true };
        ButtonRetry.SetButtonText(duel is { IsHandTest: true } ? Loc.Text("New Hand") : Loc.Text("Retry"));
        ButtonSurrender.SetButtonText(condition switch
        {
            KelCore.Condition.Watch => Loc.Text("Stop Watching"),
            KelCore.Condition.Replay => Loc.Text("Leave Replay"),
            _ => KelCore.duelEnded || duel is { IsHandTest: true } ? Loc.Text("Leave") : Loc.Text("Surrender"),
        });
        ButtonResume.SetButtonText(condition == KelCore.Condition.Replay ? Loc.Text("Back to the Replay") : Loc.Text("Back to the Duel"));
    }

    public override void HideEvent() => Save();

    public override void AfterHideEvent()
    {
        if (SettingServant.IsOverDuel) Program.instance.ui_.ShowFPSLeft();
    }

    /// <summary>Selects the next control of the column. The pages beside it are near, but up and down never lead into them.</summary>
    private void Step(SelectionButton from, int way)
    {
        var shown = LeftColumn.Where(control => control.Node.Active).ToList();
        if (shown.ElementAtOrDefault(shown.IndexOf(from) + way) is { } next) next.Selectable!.Select(SelectionCause.Move);
    }

    public void Save() => Config.Save();

    public void OnSurrender() => Program.instance.kelcore.OnDuelResultConfirmed(manual: true);

    public void OnCheckDecks()
    {
        var name = DeckKey.InUse.ToString();
        if ((TcpHelper.deck ?? DeckStore.TryRead(DeckKey.Parse(name))) is not { } deck)
        {
            Notify.Warn(Loc.Text("The deck “[?]” can't be read.", name));
            return;
        }
        parentServant!.OnExit();
        Program.instance.ui_.ShowDeckBrowserUIForDuel(deck);
    }

    /// <summary>Has the duel played once more. A solo duel asks first, and the menu stays until that is answered.</summary>
    public void OnRetry()
    {
        if (Hud is not { CanRetry: true } duel) return;
        if (duel.IsPuzzle || duel.IsHandTest) parentServant!.OnExit();
        duel.OnPlayAgain();
    }
}
