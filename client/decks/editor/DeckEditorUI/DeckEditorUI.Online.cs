using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>Fetching an online deck, and the deck button: "Like" on another player's deck, public or private on one's own.</summary>
public sealed partial class DeckEditorUI
{
    private bool deckLiked, isUpdatingPublicState;

    private static IOnlineDecks? Online => Game.OnlineDecks;

    private static bool IsViewingOnlineDeck => DeckEditor.condition == DeckEditor.Condition.OnlineDeck && !DeckEditor.DeckIsFromLocal;

    public void OnDeckButtonClicked()
    {
        if (Draft is not { } draft || !DeckView.ButtonDeck.IsActive || Online is not { } online) return;
        if (IsViewingOnlineDeck) LikeAsync(online).Forget();
        else if (!Config.Get(GameOptions.SyncDeck)) AskToTurnCloudOn(online, draft);
        else if (draft.GetDirty()) DeckDraft.WarnSaveFirst();
        else if (!isUpdatingPublicState && online.IsPublic(draft.Key, draft.Deck.deckId) is { } isPublic)
            UpdatePublicStateAsync(online, draft.Deck.deckId, !isPublic).Forget();
    }

    private static string PublicCaption(bool? isPublic) => isPublic switch { true => Loc.Text("Public"), false => Loc.Text("Private"), _ => "" };

    private void SetDeckButtonText()
    {
        var caption = Online is not { } online ? ""
            : IsViewingOnlineDeck ? deckLiked ? "" : Loc.Text("Like")
            : !DeckEditor.DeckIsFromLocal || !online.IsSignedIn ? ""
            : Config.Get(GameOptions.SyncDeck) ? PublicCaption(online.IsPublic(DeckView.Draft!.Key, DeckEditor.Deck!.deckId))
            : Loc.Text("Not syncing");
        DeckView.ButtonDeck.SetButtonText(caption);
        DeckView.ButtonDeck.Node.Active = caption != "";
    }

    /// <summary>Hides the button at once. It comes back if the service refuses.</summary>
    private async Task LikeAsync(IOnlineDecks online)
    {
        deckLiked = true;
        SetDeckButtonText();
        deckLiked = await online.LikeDeck(DeckEditor.onlineDeckID);
        if (this.Alive()) SetDeckButtonText();
    }

    private void AskToTurnCloudOn(IOnlineDecks online, DeckDraft draft) => Game.ui_.Confirm(
        Loc.Text("Deck Cloud"), Loc.Text("Keep your decks in the cloud, and the same on all your computers?"), Loc.Text("Turn On"), Loc.Text("Cancel"),
        onYes: () =>
        {
            online.TurnOn();
            ShowPublicStateAfterUpload(draft).Forget();
        });

    /// <summary>Shows whether the deck is public once it is uploaded. A new deck gets its cloud id with its first upload.</summary>
    private async Task ShowPublicStateAfterUpload(DeckDraft draft)
    {
        if (Online is not { } online) return;
        await online.WhenIdle();
        if (!this.Alive() || Draft != draft || DeckStore.TryRead(draft.Key) is not { } stored) return;
        draft.Deck.deckId = stored.deckId;
        SetDeckButtonText();
    }

    /// <summary>Makes the deck public or private. The caption changes at once, and changes back if the service refuses.</summary>
    private async Task UpdatePublicStateAsync(IOnlineDecks online, string deckId, bool isPublic)
    {
        isUpdatingPublicState = true;
        DeckView.ButtonDeck.SetButtonText(PublicCaption(isPublic));
        if (!await online.UpdatePublicState(deckId, isPublic)) Notify.Warn(Loc.Text("Couldn't change who can see this deck."));
        isUpdatingPublicState = false;
        if (this.Alive()) SetDeckButtonText();
    }

    /// <summary>A service that does not answer is asked again, until the player leaves. What is wrong shows in place of the deck.</summary>
    private async Task LoadOnlineDeckAsync()
    {
        var id = DeckEditor.onlineDeckID;
        DeckView.ShowLoading(Loc.Text("One moment…"));
        while (IsWanted())
        {
            var fetched = Online is { } online ? await online.GetDeck(id) : null;
            if (!IsWanted()) return;
            if (fetched is var (name, deck))
            {
                (DeckEditor.DeckName, DeckEditor.Deck) = (name, deck);
                PrintDeck();
                return;
            }
            DeckView.ShowLoading(Loc.Text("No connection. The online deck couldn't be loaded."));
            await Frame.DelayReal(OnlineDeckViewer.SecondsBetweenTries);
        }

        bool IsWanted() => this.Alive() && Game.deckEditor.showing && DeckEditor.Deck is null && DeckEditor.onlineDeckID == id;
    }
}
