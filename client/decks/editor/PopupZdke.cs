using Corvane3.Data;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Imports and exports a deck's cards as a deck code, through the clipboard.</summary>
public sealed class PopupZdke : Popup.Popup
{
    [NotCopied]
    public DeckDraft Draft { get; set; } = null!;

    public void OnImportZdke()
    {
        if (ZdkeConverter.Zdke2Deck(Program.instance.Desktop.Clipboard.Text) is not { } deck) Notify.Warn(InterString.Get("剪贴板中没有卡组码。"));
        else if (Draft.ImportCardLists(deck)) MessageManager.ShowSlideIn(InterString.Get("已导入卡组码。"), ToastLevel.Info);
    }

    public void OnExportZdke()
    {
        Program.instance.Desktop.Clipboard.Text = ZdkeConverter.DeckToZdke(Draft.FromObjectDeckToCodedDeck());
        MessageManager.ShowSlideIn(InterString.Get("卡组码已复制到剪贴板。"), ToastLevel.Info);
    }
}
