using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The sub-menu's actions on the whole deck, and the way to its cosmetics.</summary>
public sealed partial class DeckEditorUI
{
    /// <summary>Case, sleeve, field, grave, stand and mate.</summary>
    public List<Picture> LookIcons { get; set; } = [];

    public void OnSubMenu()
    {
        if (Draft is not { } draft) return;
        (string Text, Action? Run, bool WhileSideDecking) title = (Loc.Text("More@ui"), null, true),
            code = ("ZDKE", () => Game.ui_.ShowPopup<PopupZdke>("Popup/PopupZdke.prefab", popup => popup.Draft = draft), false);
        (string Text, Action? Run, bool WhileSideDecking)[] all =
        [
            title,
            (Loc.Text("Test Hand Settings"), OnHandTestSettings, false),
            code,
            (Loc.Text("Reset"), AskToResetDeck, true),
            (Loc.Text("Shuffle"), () => Rearrange(shown => shown.Randomize(Frame.Random)), true),
            (Loc.Text("Copy"), OnCopy, false),
            (Loc.Text("Share"), OnShare, false),
            (Loc.Text("Remove All Cards"), AskToClearDeck, false),
        ];
        var shown = (Game.deckEditor.IsViewOnly ? [title, code] : all.Where(entry => entry.WhileSideDecking || !IsSideDecking)).ToList();
        var notes = new Dictionary<string, string> { ["ZDKE"] = Loc.Text("Deck Code") };
        Game.ui_.ShowSubMenu(shown.ConvertAll(entry => entry.Text), shown.ConvertAll(entry => entry.Run), notes);
    }

    public void OnSort() => Rearrange(shown => shown.Sort());

    /// <summary>Goes on with a copy of the deck. What was not saved would be in the copy only, so it asks about that.</summary>
    public void OnCopy()
    {
        if (Draft is not { } draft) return;
        if (!draft.GetDirty() || !draft.CanEditCard(showToast: false)) draft.Copy();
        else Game.ui_.Confirm(Loc.Text("Copy"), Loc.Text("This deck has changes that are not saved. Save them in the first deck, too?"),
            Loc.Text("Save"), Loc.Text("Only in the Copy"),
            onYes: () =>
            {
                OnSave();
                if (!draft.GetDirty()) draft.Copy(); // else the player has been told why not
            },
            onNo: draft.Copy,
            stay: Loc.Text("Cancel"));
    }

    /// <summary>The cards have changed places, so the pad goes on from the first.</summary>
    private void Rearrange(Func<DeckDraft, bool> change)
    {
        if (Draft is not { } draft || !change(draft) || !UserInput.IsCursorLocked) return;
        (lastSelectedCardInDeck, LastFocus) = (null, null); // nor does the menu lead back to its button
        SelectLastDeckViewItem();
    }

    /// <summary>Goes back to the saved deck, and asks before, unless the deck is only being changed between two duels.</summary>
    private void AskToResetDeck()
    {
        if (Draft is not { } draft) return;
        if (IsSideDecking || !draft.GetDirty()) draft.ResetDeck();
        else Game.ui_.Confirm(Loc.Text("Reset"), Loc.Text("This deck has changes that are not saved. Discard them?"),
            Loc.Text("Discard"), Loc.Text("Cancel"), warning: true, onYes: ResetDeck);
    }

    /// <summary>Removes all cards, and asks before if there are unsaved changes, since a reset brings back only what was saved.</summary>
    private void AskToClearDeck()
    {
        if (Draft?.GetDirty() != true) OnClearDeck();
        else Game.ui_.Confirm(Loc.Text("Remove All Cards"), Loc.Text("This deck has changes that are not saved. Remove all its cards?"),
            Loc.Text("Remove"), Loc.Text("Cancel"), warning: true, onYes: OnClearDeck);
    }

    public void OnClearDeck()
    {
        var codes = DeckView.GetAllCardCodes();
        if (Draft?.ClearDeck() != true) return;
        Sounds.PlaySE("SE_DECK_MINUS");
        CardCollectionView.AddHistoryCards(codes);
    }

    /// <summary>Copies a link to the saved deck and opens it. Where no site is set for that, copies the deck code.</summary>
    public void OnShare()
    {
        if (Draft is not { } draft || !draft.CanEditCard(showToast: true)) return;
        if (DeckShareURL.URL_HOST_DECK == "") ShareCode(draft.FromObjectDeckToCodedDeck());
        else if (draft.GetDirty() || !draft.Key.Exists) DeckDraft.WarnSaveFirst();
        else ShareLink(draft.Deck);
    }

    public void ShiftToAppearance()
    {
        if (Draft is null || IsSideDecking || !RequireLocalDeck()) return;
        Nav.ToDeckLooks();
        gotoAppearance = Game.appearance.showing;
    }

    /// <summary>Goes back to the saved deck without a question.</summary>
    public void ResetDeck()
    {
        Draft?.ResetDeck();
        RefreshLook();
    }

    /// <summary>Shows the cosmetics of <see cref="DeckEditor.Deck"/> in the header.</summary>
    public async Task RefreshOverHeaderIconsAsync()
    {
        var (deck, items) = (DeckEditor.Deck!, Game.items);
        Task<Sprite?>[] loads =
        [
            items.LoadDeckCaseIconAsync(deck.Case, "_L_SD"),
            items.TryLoadItemIconAsync($"{deck.Protector}", Items.ItemType.Protector),
            items.TryLoadItemIconAsync($"{deck.Field}", Items.ItemType.Mat),
            items.TryLoadItemIconAsync($"{deck.Grave}", Items.ItemType.Grave),
            items.TryLoadItemIconAsync($"{deck.Stand}", Items.ItemType.Stand),
            LoadMateIconAsync(deck.Mate),
        ];
        foreach (var (icon, load) in LookIcons.Zip(loads))
        {
            var sprite = await load;
            if (icon.Alive()) (icon.Sprite, icon.Tint) = (sprite, sprite is null ? Rgba.Clear : Rgba.White);
        }
    }

    private static bool RequireLocalDeck()
    {
        if (!DeckEditor.DeckIsFromLocal) DeckDraft.WarnSaveFirst();
        return DeckEditor.DeckIsFromLocal;
    }

    private static void ShareLink(Deck deck)
    {
        try
        {
            var link = DeckShareURL.DeckToUri(deck.Main, deck.Extra, deck.Side).AbsoluteUri;
            Game.Desktop.Clipboard.Text = link;
            Game.Desktop.OpenAddress(link);
            MessageManager.ShowSlideIn(Loc.Text("Link copied to the clipboard."), ToastLevel.Info);
        }
        catch (ArgumentException)
        {
            ShareCode(deck); // the deck is too long for a link
        }
    }

    private static void ShareCode(Deck deck)
    {
        PopupZdke.CopyCode(deck);
        MessageManager.ShowSlideIn(Loc.Text("Deck code copied to the clipboard. Others import it with “ZDKE”."), ToastLevel.Info);
    }

    /// <summary>A mate is an item, or else a card.</summary>
    private async Task<Sprite?> LoadMateIconAsync(int code)
    {
        if ($"{code}" is ['1', '0', '0', _, _, _, _]) return await Game.items.TryLoadItemIconAsync($"{code}", Items.ItemType.Mate);
        if (CardsManager.Find(code) is null || await CardImageLoader.LoadArtAsync(code) is not { } art) return null;
        Destroyed.Register(() => CardImageLoader.ReleaseArt(code));
        return new Sprite(art);
    }

    private void RefreshLook()
    {
        DeckView.LoadDeckCaseAsync().Forget();
        RefreshOverHeaderIconsAsync().Forget();
    }
}
