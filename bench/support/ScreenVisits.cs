using Corvane3.UI;
using Kestrel.Services;

namespace Corvane3.Bench;

/// <summary>The ways from the main menu to each screen.</summary>
internal static class ScreenVisits
{
    private static readonly Dictionary<string, Action<Corvane3.Program>> Ways = new()
    {
        ["solo"] = _ => Nav.ToSolo(),
        ["online"] = _ => Nav.ToOnline(),
        ["decks"] = _ => Nav.ToDecks(),
        ["editor"] = _ => Nav.ToDeckEditor(DeckEditor.Condition.EditDeck),
        ["replays"] = _ => Nav.ToReplays(),
        ["puzzles"] = _ => Nav.ToPuzzles(),
        ["tournament"] = _ => Nav.ToTournament(),
        ["sandbox"] = _ => Nav.ToSandbox(),
        ["map"] = _ => Nav.ToDuelLegends(),
        ["settings"] = _ => Nav.ToSettings(),
        ["appearance"] = game => Nav.To(game.appearance),
        ["characters"] = game => Nav.To(game.character),
        ["companions"] = game => Nav.To(game.mate),
        ["cut-ins"] = game => Nav.To(game.cutin),
    };

    public static IEnumerable<string> Screens => Ways.Keys;

    public static void GoToMenu(this BenchDuel window)
    {
        Nav.ToMainMenu();
        window.Until(window.Game.menu.NeedResponseInput);
    }

    /// <summary>Ends with the first drawn frame of the transition.</summary>
    public static void GoTo(this BenchDuel window, string screen)
    {
        Ways[screen](window.Game);
        window.Until(() => window.Game.FrontServant is { uiLoadInFlight: false, servantUI: { IsPageReady: true, Node.ActiveInTree: true } });
        window.Step();
    }
}
