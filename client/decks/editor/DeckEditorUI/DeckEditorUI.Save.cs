using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Saving, and handing a side-decked deck to the server.</summary>
public sealed partial class DeckEditorUI
{
    private const float SavedFlashFade = 0.15f, SavedFlashHold = 1, ExitDelay = 2;

    private Tween? savedFlash;

    public Label SaveCaption { get; set; } = null!;

    /// <summary>The time that is left to change the side deck.</summary>
    public Label SideTime { get; set; } = null!;

    /// <summary>How the match stands.</summary>
    public Label SideScore { get; set; } = null!;

    /// <summary>Shown on the save button while there are unsaved changes.</summary>
    public Node UnsavedMark { get; set; } = null!;

    /// <summary>Saves the deck, or ends side decking: the action of the button at the upper right.</summary>
    public void SaveOrFinish()
    {
        if (IsSideDecking) OnChangeSideComplete();
        else OnSave();
    }

    public void OnSave() => Save(then: null);

    /// <summary>Asks before another deck is replaced. What follows is done only if the deck was really saved.</summary>
    public void Save(Action? then)
    {
        if (Draft is not { } draft || IsSideDecking || Game.deckEditor.IsViewOnly || DeckEditor.DeckIsFromLocal && !draft.GetDirty()) return;
        if (DeckEditor.DeckIsFromLocal && !draft.IsWithinSizeLimits)
            Game.ui_.Alert(Loc.Text("Not Saved"), Loc.Text("This deck has too many cards.@nTo ignore the limit, set the banlist to N/A."));
        else if (draft.WouldReplaceAnotherDeck) AskToReplace(draft, then);
        else OnSaveConfirmed(draft, then);
    }

    /// <summary>Sends the changed deck. The server answers with the start of the next duel, or with an error while the editor stays.</summary>
    public void OnChangeSideComplete()
    {
        if (Draft is not { } draft) return;
        if (Game.room.IsSideDeckUnanswered)
        {
            Notify.Warn(Loc.Text("Waiting for the server…")); // it takes the first deck, and would ignore another
            return;
        }
        KelCore.sideChangedDeck = draft.FromObjectDeckToCodedDeck();
        TcpHelper.CtosMessage_UpdateDeck(KelCore.sideChangedDeck);
    }

    protected override void OnLateFrame()
    {
        UnsavedMark.Active = Game.deckEditor.HasUnsavedChanges;
        if (DragCard.Node.Active) DeckView.ScrollForCarried(UserInput.MousePos);
        if (IsSideDecking) ShowMatch();
    }

    private void ShowMatch()
    {
        SideScore.Text = Game.room.DescribeMatch();
        SideTime.Text = Game.room.SideSecondsLeft is { } left ? $"{left / 60}:{left % 60:00}" : "";
        SideTime.Tint = Node.Theme.Color(Game.room.IsSideTimeShort ? "refusal" : "brassLight");
    }

    private void OnSaveConfirmed(DeckDraft draft, Action? then)
    {
        if (!draft.Save()) return;
        (DeckEditor.DeckIsFromLocal, DeckEditor.DeckName) = (true, draft.Key.ToString());
        DeckView.InputDeckName.Keep();
        ShowHints();
        SetDeckButtonText();
        ShowPublicStateAfterUpload(draft).Forget();
        FlashSaved();
        if (then is null) return;
        if (!Game.deckEditor.showing)
        {
            then();
            return;
        }
        var group = CG!;
        group.CatchesPointer = group.Interactable = false;
        Game.deckEditor.CallExitIn(ExitDelay, () =>
        {
            group.CatchesPointer = group.Interactable = true; // what follows may ask more, and the player may stay
            then();
        });
    }

    /// <summary>The name of a deck from elsewhere cannot be edited, so it can be kept under a free one.</summary>
    private void AskToReplace(DeckDraft draft, Action? then)
    {
        var canKeepBoth = !DeckEditor.DeckIsFromLocal;
        Game.ui_.Confirm(Loc.Text("Name Taken"), $"{Loc.DeckTitle(draft.Name)}\n{Loc.Text("There is already a deck of that name. Replace it?")}",
            Loc.Text("Replace"), canKeepBoth ? Loc.Text("Keep Both") : Loc.Text("Cancel"), warning: true,
            onYes: () => OnSaveConfirmed(draft, then),
            onNo: canKeepBoth ? KeepBoth : null,
            stay: canKeepBoth ? Loc.Text("Cancel") : "");

        void KeepBoth()
        {
            draft.TakeFreeName();
            OnSaveConfirmed(draft, then);
        }
    }

    private void FlashSaved()
    {
        TweenLifecycle.Kill(savedFlash);
        var flash = new Sequence();
        Swap(Loc.Text("Saved!")).AppendPause(SavedFlashHold);
        savedFlash = Swap(Loc.Text("Save")).For(SaveCaption).OnRealTime();

        Sequence Swap(string caption) =>
            flash.Append(SaveCaption.FadeTo(0, SavedFlashFade)).Append(() => SaveCaption.Text = caption).Append(SaveCaption.FadeTo(1, SavedFlashFade));
    }
}
