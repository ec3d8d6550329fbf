using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The public decks of the online platform, searched by name and author.</summary>
public sealed class OnlineDeckViewer : Servant
{
    /// <summary>The pause before an online service that did not answer is asked again.</summary>
    internal const double SecondsBetweenTries = 5;

    private const int MaxDecks = 10000;
    private int fetches;

    /// <summary>Null while a fetch runs, and after one has failed.</summary>
    public OnlineDeck.OnlineDeckData[]? decks { get; private set; }

    public SelectionToggle_DeckOnline? lastSelectedDeckItem { get; set; }

    public override int Depth => 5;

    private OnlineDeckViewerUI View => GetUI<OnlineDeckViewerUI>()!;

    public override void Initialize()
    {
        returnServant = Game.deckSelector;
        base.Initialize();
    }

    public override void ApplyShowArrangement(int preDepth)
    {
        base.ApplyShowArrangement(preDepth);
        RefreshList();
    }

    public override void PerFrameFunction()
    {
        base.PerFrameFunction();
        if (!NeedResponseInput()) return;
        var field = UserInput.WasGamepadButtonWestPressed ? View.InputDeckName : UserInput.WasGamepadButtonNorthPressed ? View.InputDeckAuthor : null;
        if (field is null) return;
        Sounds.PlaySE("SE_MENU_SELECT_01");
        field.Edit();
    }

    public override void Select(bool forced)
    {
        if (!lastSelectedDeckItem.Alive()) base.Select(forced);
        else if (forced || UserInput.NeedDefaultSelect()) lastSelectedDeckItem.Chosen?.Select();
    }

    /// <summary>Fetches the list. Only the newest fetch applies.</summary>
    public void RefreshList()
    {
        decks = null;
        if (Game.OnlineDecks is { } service) FetchAsync(service, ++fetches).Forget();
        else View.ShowStatus(Loc.Text("No online platform is set up, so there are no online decks."));
    }

    /// <summary>A service that does not answer is asked again, until another fetch begins or the player leaves.</summary>
    private async Task FetchAsync(IOnlineDecks service, int fetch)
    {
        var (name, author) = (View.InputDeckName.Text, View.InputDeckAuthor.Text);
        View.ShowStatus(Loc.Text("Loading the online decks…"));
        for (var hasFailed = false; IsWanted(); hasFailed = true)
        {
            var found = await service.FetchSimpleDeckList(MaxDecks, name, author, sortLike: true);
            if (!IsWanted()) return;
            decks = found;
            if (found is not null)
            {
                View.Print();
                return;
            }
            if (!hasFailed) ShowFailure();
            await Frame.DelayReal(SecondsBetweenTries);
        }

        bool IsWanted() => fetch == fetches && this.Alive() && showing;
    }

    private void ShowFailure()
    {
        var failure = Loc.Text("No connection. The online decks couldn't be loaded.");
        View.ShowStatus(failure);
        Notify.Warn(failure);
    }
}
