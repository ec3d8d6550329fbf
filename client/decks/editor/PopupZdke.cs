using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Imports and exports a deck's cards as a deck code, through the clipboard.</summary>
public sealed class PopupZdke : Popup.Popup
{
    [NotCopied]
    public DeckDraft Draft { get; set; } = null!;

    /// <summary>Replaces all cards, and asks before if there are unsaved changes, since a reset brings back only what was saved.</summary>
    public void OnImportZdke()
    {
        if (ZdkeConverter.Zdke2Deck(Program.instance.Desktop.Clipboard.Text) is not { } deck) Notify.Warn(Loc.Text("There is no deck code on the clipboard."));
        else if (!Draft.GetDirty()) Import(deck);
        else Program.instance.ui_.Confirm(Loc.Text("Import"), Loc.Text("This deck has changes that are not saved. Discard them?"),
            Loc.Text("Discard"), Loc.Text("Cancel"), warning: true, onYes: () => Import(deck));
    }

    public void OnExportZdke()
    {
        CopyCode(Draft.FromObjectDeckToCodedDeck());
        MessageManager.ShowSlideIn(Loc.Text("Deck code copied to the clipboard."), ToastLevel.Info);
    }

    public static void CopyCode(Deck deck) => Program.instance.Desktop.Clipboard.Text = ZdkeConverter.DeckToZdke(deck);

    private void Import(Deck deck)
    {
        if (Draft.ImportCardLists(deck)) MessageManager.ShowSlideIn(Loc.Text("Deck code imported."), ToastLevel.Info);
    }
}
