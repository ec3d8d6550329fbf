using System.Diagnostics;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The hand test: a duel against the AI with the deck as it is shown, unsaved changes included.</summary>
public sealed partial class DeckEditorUI
{
    private const float CurtainSeconds = 0.3f, HandTestTimeout = 30;

    private bool isStartingHandTest;

    public void OnHandTest() => TryStartHandTest(HandTestSettings.Load());

    public void OnHandTestSettings() =>
        Game.ui_.ShowPopup<PopupHandTestSettings>("Popup/PopupHandTestSettings.prefab", popup => popup.startAction = TryStartHandTest);

    public bool TryStartHandTest(HandTestSettings settings)
    {
        if (isStartingHandTest || Game.kelcore.showing || Draft is not { } draft || IsSideDecking || !RequireLocalDeck()) return false;
        if (TcpHelper.Connected)
        {
            Notify.Warn(Loc.Text("You are in a room. Leave it before you test a hand."));
            return false;
        }
        var deck = draft.FromObjectDeckToCodedDeck();
        var count = draft[DeckView.DeckLocation.MainDeck].Count(entry => !entry.IsMissing);
        if (count < settings.StartingHand)
        {
            Notify.Warn(Loc.Text(count == 0 ? "Put cards into the Main Deck first." : "The Main Deck has fewer cards than the opening hand."));
            return false;
        }
        if (!DuelLauncher.LaunchHandTest(settings.Room, deck, draft.Key)) return false;
        var missing = draft.Entries.Count(entry => entry.IsMissing && entry.Location != DeckView.DeckLocation.SideDeck);
        if (missing == 1) Notify.Warn(Loc.Text("1 card is missing. The test goes without it."));
        else if (missing > 1) Notify.Warn(Loc.Text("[?] cards are missing. The test goes without them.", missing));
        HandTestAsync().Forget();
        return true;
    }

    /// <summary>Covers the screen until the duel shows. If the room closes first, it has told the player why.</summary>
    private async Task HandTestAsync()
    {
        isStartingHandTest = true;
        Game.ui_.UIBlackIn(CurtainSeconds);
        var waited = Stopwatch.StartNew();
        await Frame.Until(() => Game.kelcore.showing || !Game.Link.Server.IsRunning || waited.Elapsed.TotalSeconds > HandTestTimeout, owner: this);
        isStartingHandTest = false;
        if (Game.kelcore.showing) return;
        if (Game.Link.Server.IsRunning) Notify.Warn(Loc.Text("The hand test could not be started."));
        TcpHelper.CloseConnection();
        Game.ui_.UIBlackOut(CurtainSeconds);
        Game.ShiftToServant(Game.deckEditor);
        RoomServant.Origin = default;
    }
}
